/*
 * Plays the arrival from start to end on timed waits, with no input from the player. After Init,
 * InternalPush loads missing pictures, fills the view, raises the cover and runs either
 * WelcomeNewcomer or PresentCity, as IsFirst says. It then lifts the cover, lets the host show its
 * interface and, except on the first journey, sends the items there before closing. Motions are
 * started without being awaited, so the waits between them have to be long enough for them to end.
 */
namespace Wendlow;

/// Introduces the city in which the player has landed. It asks nothing of her and closes by itself.
public sealed class LocalsIntroductionViewController : ManagedViewController<LocalsIntroductionView>
{
    BackgroundImageCache _images = new(cacheLocally: true);
    CityConfig _cityConfig = null!;
    Node _tabItem = null!;

    public CreateBlurredSpriteAsset? CreateBlurredSpriteAsset { get; set; }

    /// Milliseconds between the end of one group and the next.
    public int IntroTimePerSegment { get; set; } = 500;

    /// Called as the cover begins to lift, so that there is something to fly to.
    public Action? ActivateUI { get; set; }

    /// The journey begins here.
    public bool IsFirst { get; private set; }

    public Economy Economy => Wallet.Economy;

    /// The locals end up in `tabItem`.
    public void Init(CityConfig cityConfig, Node tabItem, BackgroundImageCache backgroundImageCache, bool first)
    {
        _cityConfig = cityConfig;
        _tabItem = tabItem;
        _images = backgroundImageCache;
        IsFirst = first;
    }

    public override void InitView(LocalsIntroductionView view)
    {
        // Hidden until its turn: Present scales each container up again.
        foreach (var group in view.Groups)
            group.Container.Scale = Vector2.Zero;
    }

    public override async Task InternalPush(FlowStack stack, LocalsIntroductionView view, CancellationToken token)
    {
        await Wait(0.05f);
        // A city whose board is on the table has them already.
        if (_cityConfig.CityRoadmapImage == null && _cityConfig.FlagImage == null)
            await _cityConfig.LoadPassportImages(CreateBlurredSpriteAsset, _images, token, loadLandmarkImage: true);
        // Comes after the loading, so that the items are set up when the city's pictures are
        // there.
        Fill(view);
        await Wait(0.2f);
        view.CityNameText = _cityConfig.CityName;
        view.BackgroundCanvasGroup.FadeTo(1, 0.4f, Ease.InOutSine);
        await (IsFirst ? WelcomeNewcomer(view) : PresentCity(view));
        await Wait(0.2f);
        // The cover needs 0.3 seconds and the wait below lasts 0.5, so it is gone before the items
        // take off.
        view.BackgroundCanvasGroup.FadeTo(0, 0.3f, Ease.InOutSine);
        ActivateUI?.Invoke();
        await Wait(0.5f);
        if (!IsFirst)
            await MoveToHUD(view);
        Close();
    }

    /// <summary>
    /// Waits follow the token of the whole run; the token given to InternalPush goes to the loading
    /// of pictures.
    /// </summary>
    static Task Wait(float seconds) => Game.Seconds(seconds, Game.RunToken);

    static async Task WelcomeNewcomer(LocalsIntroductionView view)
    {
        await view.DoFirstWelcome();
        view.FadeFirstObjects(0.3f);
    }

    static void Tilt(Node2D item) => item.TurnTo(Game.Chance.Float(-7, 7), 0.3f);

    void Fill(LocalsIntroductionView view)
    {
        view.LocalsViewPool.SetForEach(_cityConfig.HelpCityPersonItemConfigs, (local, item) =>
        {
            item.Init(Economy, local);
            item.Init(local, _cityConfig.HelpCityCostChain);
            item.InitIntro();
        });
        view.LandmarkViewPool.SetForEach(_cityConfig.SightItems, (sight, item) => item.InitIntro(sight.Create(1)));
        // On the first journey no job items are made, as TextParent is switched off below.
        view.CityJobsViewPool.SetForEach(IsFirst ? [] : _cityConfig.JobItemConfigs, (job, item) => item.InitIntro(job.Create(1), _images));
        // Only after all pools are filled, because LayOut counts the active items to form rows:
        // four become two rows of two, five become three and two.
        foreach (var group in view.Groups)
            group.LayOut();
        view.FirstTextParent.Active = IsFirst;
        view.TextParent.Active = !IsFirst;
    }

    async Task PresentCity(LocalsIntroductionView view)
    {
        view.WelcomeToText.Animate(0.4f);
        await Wait(0.2f);
        view.CityNameArcText.Animate(0.3f);
        await Wait(0.8f);
        view.WelcomeToText.AnimateHide(0.1f);
        view.CityNameArcText.AnimateHide(0.1f);
        // Awaited one by one, since the groups share the same place on the screen.
        foreach (var group in view.Groups)
            await Present(group);
    }

    /// <summary>
    /// For four items with the usual segment time this takes 4 * 0.05 + 1 + 4 * 0.05 + 0.5 = 1.9
    /// seconds. An empty group still shows its title and takes 1.5.
    /// </summary>
    async Task Present(IntroGroup group)
    {
        group.Title.Animate(0.4f);
        LocalsIntroductionView.PrepareAnimation(group.Character, IntroCharacter.Appear);
        LocalsIntroductionView.Play(group.Character);
        group.Container.ScaleTo(1, 0.2f, Ease.InOutSine);
        // The last item comes first, both here and when they gather. Each starts 0.05 seconds
        // after the one before, while that one is still growing.
        foreach (var item in group.Items.Reverse())
        {
            item.ScaleTo(group.AppearScale, 0.3f, Ease.OutBack);
            Tilt(item);
            await Wait(0.05f);
        }
        await Wait(1);
        group.Title.AnimateHide(0.1f);
        LocalsIntroductionView.FadeImage(group.Character, 0.2f);
        foreach (var item in group.Items.Reverse())
        {
            item.ScaleTo(group.SettleScale, 0.3f, Ease.InBack);
            Tilt(item);
            // Items move to the target's place in the world but stay in their container, so
            // MoveToHUD finds them through Items again.
            item.MoveTo(group.Target.WorldPosition, 0.3f, Ease.InOutSine);
            await Wait(0.05f);
        }
        // Divided as a float; whole numbers would turn 500 / 1000 into no pause at all.
        await Wait(IntroTimePerSegment / 1000f);
    }

    async Task MoveToHUD(LocalsIntroductionView view)
    {
        // There is no wait inside the loops, so all three groups take off at once. Locals go to
        // the tab, landmarks and jobs to the passport.
        foreach (var group in view.Groups)
            foreach (var (i, item) in group.Items.Reverse().Index())
            {
                item.JumpTo(group == view.Locals ? _tabItem.WorldPosition : view.PassportMoveTarget.Position, 2, 1, 0.5f, Ease.InOutQuart);
                item.TurnTo(i % 2 == 0 ? -20 : 20, 0.3f, Ease.InOutSine, delay: 0.2f);
                item.ScaleTo(0, 0.5f, Ease.InOutSine, delay: 0.2f);
            }
        // With four locals this is 1.2 seconds and the next wait adds 0.2. The turning and
        // shrinking end after 0.2 + 0.5 = 0.7, so the screen does not close under them.
        await Wait(view.Locals.Items.Count * 0.05f + 1);
        await Wait(0.2f);
    }
}
