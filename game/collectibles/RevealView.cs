namespace Wendlow;

/// Base of the great moments in which something is opened: everything else steps back, light turns behind the thing, and a tap leads on.
public abstract class RevealView : BaseEconomyItemView, ICollectableItemView
{
    protected const float Fade = 0.2f;

    readonly Cover _cover = new() { Alpha = 0 };
    readonly Node2D _stage;
    readonly Rays _shine = new() { Anchor = Anchor.Center, Size = new(2400) };
    readonly Ribbon _title = new() { Anchor = Anchor.Top, Offset = new(0, -130) };
    readonly Label _count = new();
    readonly Chip _countChip;
    readonly Particles _sparks = new(Bursts.Firework) { Anchor = Anchor.Center, Offset = new(0, 200) };
    readonly Label _prompt = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink), Anchor = Anchor.Bottom, Offset = new(0, 190), Alpha = 0 };
    IEconomyItem? _item;

    protected RevealView()
    {
        _countChip = new(_count) { Tone = Hues.Night, Anchor = Anchor.Top, Offset = new(0, -270) };
        Children = [_cover, _stage = new Node2D { Alpha = 0, Children = [_shine, Table, _sparks, _title, _countChip, _prompt] }];
    }

    /// Where the winnings are kept.
    public MoveTargetHandle? Target { get; init; }

    protected IItemFactory Type { get; private set; } = null!;

    /// What is opened lies here, and what comes out of it.
    protected Node2D Table { get; } = new();

    public override IEconomyItem? GetItem() => _item;

    public override void Init(IEconomyItem item)
    {
        _item = item;
        Type = item.TypeName.GetItemFactory()!;
    }

    /// Opens all that the player holds of this kind. Somebody else may have done so already.
    public async Task Collect(float targetDuration, CancellationToken token)
    {
        await Run(OpenAll).Ended.WaitAsync(token);
        Destroy();
    }

    protected abstract Task Open(CancellationToken token);

    protected void Light(string title, SKColor tone)
    {
        _title.Text = title;
        _title.Tone = tone;
        _shine.Tone = tone;
    }

    protected void Spark() => _sparks.Play();

    protected async Task WaitForTap(string term, CancellationToken token)
    {
        _prompt.Text = Terms.Get(term);
        _prompt.FadeTo(1, Fade, delay: Fade);
        using var over = CancellationTokenSource.CreateLinkedTokenSource(token);
        try
        {
            var tap = Tasks.Next(listener => _cover.Tapped += listener, listener => _cover.Tapped -= listener, over.Token);
            await await Task.WhenAny(tap, Game.Until(TakeBackKey, over.Token, Phase.Early), Game.Until(() => Keys.GoOn, over.Token));
        }
        finally
        {
            over.Cancel();
            _prompt.StopMoves();
            _prompt.FadeTo(0, Fade);
        }
    }

    /// There is no way back out of a prize, so the back key leads on as well.
    static bool TakeBackKey()
    {
        var back = Keys.Back;
        Keys.TakeBack();
        return back;
    }

    async Task OpenAll(CancellationToken token)
    {
        while (Wallet.Economy.GetItem(Type) is { Amount: > 0 and var held })
        {
            _count.Text = $"×{held}";
            _countChip.Active = held > 1;
            _cover.FadeTo(1, Fade);
            _stage.FadeTo(1, Fade);
            await Open(token);
        }
        _stage.FadeTo(0, Fade);
        await _cover.FadeTo(0, Fade).Ended.WaitAsync(token);
    }
}
