namespace Wendlow;

/// Base of the great moments in which a prize is shown: everything else steps back, light turns behind it, and a click anywhere leads on.
public abstract class PrizeRevealView : BaseEconomyItemView, ICollectableItemView
{
    protected const float Fade = 0.2f, QuickFade = 0.15f;

    /// The cover cannot lie in a group that fades, since it blurs what is behind it.
    readonly Cover _cover = new() { Alpha = 0 };

    readonly Particles _sparks = new(Bursts.Firework) { Anchor = Anchor.Center };
    IEconomyItem? _item;
    Routine? _backKey;

    protected PrizeRevealView()
    {
        CollectButton.Clicked += ClickScreenButton.Press;
        Stage = new() { Alpha = 0, Children = [Ground, Contents, _sparks, Title, CollectButton] };
        Children = [_cover, ClickScreenButton, Stage];
    }

    /// Seconds for which it stays to fade after it is done.
    public float DestroyDelay { get; init; } = 0.5f;

    public Button ClickScreenButton { get; } = new() { Anywhere = true };
    public RevealGround Ground { get; } = new();

    /// All of the reveal but the cover over the scene.
    protected Node2D Stage { get; }

    /// What is opened lies here, and what comes out of it.
    protected Node2D Contents { get; } = new();

    protected Ribbon Title { get; } = new() { Anchor = Anchor.Center, Offset = new(0, 770), Height = 128 };
    protected PushButton CollectButton { get; } =
        new(Terms.Get("Collect")) { Anchor = Anchor.Center, Offset = new(0, -730), Size = new(540, 146), Active = false };

    protected static Node? RewardView => Scene.Tagged(WendlowManager.RewardView);

    public override IEconomyItem? GetItem() => _item;

    public override void Init(IEconomyItem item)
    {
        // The reveal fills the window, wherever the prize was won.
        Offset = default;
        _item = item;
    }

    public abstract Task Collect(float targetDuration, CancellationToken token);

    protected static void PlaySound(string name) => AudioManager.Instance.PlayAudioClip(name);

    protected static Label Prompt(string term, float y) =>
        new() { Text = Terms.Get(term), Style = Fonts.Heading.In(SKColors.White, Hues.Ink), Anchor = Anchor.Center, Offset = new(0, y) };

    /// What has faded away is switched off.
    protected static void Switch(Node2D node, bool on, float seconds = Fade)
    {
        node.StopMoves();
        node.Active = on || node.Active && seconds > 0;
        if (node.Active)
            node.FadeTo(on ? 1 : 0, seconds).Then(() => node.Active = on);
    }

    protected void Appear(float seconds = QuickFade)
    {
        _cover.FadeTo(1, seconds);
        Stage.FadeTo(1, seconds, Ease.InOutSine);
        _backKey = Run(TakeBackKey);
    }

    protected void Light(SKColor tone)
    {
        this.ColorTo(Title.Tone, tone, 0.3f, color => Title.Tone = color);
        Ground.TintTo(tone);
    }

    protected void Spark() => _sparks.Play();

    protected void ShowCollectButton()
    {
        CollectButton.Alpha = 0;
        CollectButton.Active = true;
        CollectButton.FadeTo(1, Fade, delay: Fade);
    }

    protected void HideCollectButton()
    {
        ClickScreenButton.Enabled = false;
        CollectButton.Touchable = false;
        Switch(CollectButton, on: false);
    }

    /// From now on clicks and keys go to whatever comes next.
    protected void FadeOut(float delay = 0)
    {
        Touchable = false;
        _backKey?.Stop();
        Stage.FadeTo(0, QuickFade, Ease.InOutSine, delay);
    }

    /// Shows the scene again a moment late, so that it does not flash up between two prizes.
    protected void Uncover(float delay = QuickFade) => _cover.FadeTo(0, Fade, delay: delay);

    protected Task End(float after, CancellationToken token)
    {
        Destroy(after);
        return Game.NextFrame(token);
    }

    /// There is no way back out of a prize, so the back key leads on as well.
    public virtual void OnBack() => ClickScreenButton.Press();

    protected override void Update()
    {
        if (Touchable && Keys.GoOn)
            ClickScreenButton.Press();
    }

    /// The screen behind the prize may still listen to the back key, so the key is taken from it.
    async Task TakeBackKey(CancellationToken token)
    {
        while (!token.IsCancellationRequested)
            await new FlowStack(token).Push(new BackKey(() =>
            {
                OnBack();
                return Task.CompletedTask;
            }));
    }
}
