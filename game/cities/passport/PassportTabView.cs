namespace Wendlow;

/// A page of the passport: one city, how far the player has come there, and its stamps.
public sealed class PassportTabView : AnimationView
{
    /// Seconds in which the passport and its pages fade.
    public const float Fading = 0.2f;

    readonly Ribbon _cityName = StampPaper.Head();
    readonly Label _goal = new() { Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };
    readonly Label _page = new() { Style = Fonts.Label.In(SKColors.White, Hues.Ink), Anchor = Anchor.Center };
    readonly PassportHUDView _progressHud;
    readonly BoolStateChanger _loading;
    readonly IItemFactory _passportItemConfig;
    Economy _economy = null!;

    public PassportTabView(PassportLooks looks, IItemFactory passportItemConfig)
    {
        _passportItemConfig = passportItemConfig;
        _progressHud = new(looks) { Touchable = false };
        Stamps = new(looks);
        var waiting = new LoadingIcon { Anchor = Anchor.Center, Free = true };
        var sheet = new ScrollView { Grow = 1, Content = Stamps };
        var paper = new StampPaper { Children = [_progressHud, _goal, sheet, waiting] };
        var foot = new Node2D { Anchor = Anchor.Bottom, Size = new(Sizes.Popup - 240, Sizes.TabBar), Children = [LeftArrow, _page, RightArrow] };
        _loading = new(
            new SetCanvasGroupAlphaStateSwitcher(sheet, 1, 0) { Duration = Fading },
            new SetEnabledStateSwitcher(waiting, false, true) { Duration = 0 });
        _loading.SetState(false);
        Children = [new Table { Children = [paper, _cityName, foot, CloseButton] }, PassportInspectView];
        ShowClip = new Clip("Show", Fading).Track(0, Fading, alpha => Alpha = alpha, 0, 1);
        HideClip = new Clip("Hide", Fading).Track(0, Fading, alpha => Alpha = alpha, 1, 0);
    }

    public CityStamps Stamps { get; }
    public ItemViewPool<PassportLandmarkItemView> LandmarksItemViewPool => Stamps.LandmarksItemViewPool;
    public ItemViewPool<PassportCityKnowLedgeItemView> KnowledgeLevelsItemViewPool => Stamps.KnowledgeLevelsItemViewPool;
    public ItemViewPool<PassportCityJobItemView> JobsItemViewPool => Stamps.JobsItemViewPool;
    public Node2D JobsLockedContainer => Stamps.JobsLockedContainer;

    public PassportInspectView PassportInspectView { get; } = new();
    public Button CloseButton { get; } = new MarkButton(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Gaps.L) };
    public Button LeftArrow { get; } = new MarkButton(Mark.Back) { Anchor = Anchor.Left, Shortcuts = [Key.Left] };
    public Button RightArrow { get; } = new MarkButton(Mark.On) { Anchor = Anchor.Right, Shortcuts = [Key.Right] };

    public PassportRewardView RewardView => _progressHud.RewardView;

    public void Init(Economy economy) => _economy = economy;

    public void LoadCity(CityConfig? city)
    {
        if (city == null)
            return;
        var completed = _economy.AmountOf(city) > 0;
        _cityName.Text = city.CityName;
        var isLast = WendlowManager.Cities is [.., var last] && last == city;
        _goal.Text = Terms.Get(completed ? "Passport/Completed" : isLast ? "Passport/LastGoal" : "Passport/Goal");
        _progressHud.UpdateProgress(city, _economy);
        RewardView.ShowFirstOf(_passportItemConfig);
        RewardView.CompletionCheckmark.Active = completed;
    }

    public void SetPage(int page, int pages) => _page.Text = page > 0 ? Terms.Format("Passport/Page", page, pages) : "";

    public void SetLoading(bool loading) => _loading.SetStateAnimated(loading, this);
}
