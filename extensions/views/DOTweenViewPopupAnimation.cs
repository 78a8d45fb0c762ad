namespace Olvix;

/// Base of the popups: they grow a little too large and settle. A paper card only sets `Popup`:
/// <code>
/// public GiftView() => Popup = new(Terms.Get("Gift")) { Children = [Picture, ClaimButton] };
/// </code>
/// Any other look adds its own children and names `ContentTransform`, `CanvasGroup` and, if it dims the screen, `Cover`.
public class DOTweenViewPopupAnimation : DOTweenView
{
    Popup? _popup;
    bool _hasCome;

    /// What fades while it grows and shrinks.
    public Node2D? CanvasGroup { get; set; }

    /// Lies behind the popup and fades with it. Popups with one are heard coming and going.
    public Cover? Cover { get; set; }

    public float Duration { get; set; } = Popup.Seconds;

    public Vector2 HiddenValue => new(Popup.HiddenScale);

    public override bool IsPopup => true;

    /// Set it in the constructor, with all that lies on it.
    protected Popup Popup
    {
        get => _popup!;
        init
        {
            _popup = Add(value);
            ContentTransform = value.Card;
            CanvasGroup = value.Card;
            Cover = value.Cover;
        }
    }

    /// For a popup that comes only with its content: it is not seen before. When `work` takes long, a small card in its place says so.
    /// Ends as cancelled when the player leaves.
    public async Task AwaitContent(Func<Task> work, Action close, CancellationToken token)
    {
        Active = true;
        Cover?.Alpha = 0;
        CanvasGroup?.Alpha = 0;
        var sign = Add(new Popup(width: 300) { Alpha = 0, Cover = { IsClear = true }, Children = [new LoadingIcon { Active = true }] });
        sign.FadeTo(1, Popup.Seconds, delay: 0.5f);
        await Leavable.Await(work, sign.Close, close, token);
        sign.Destroy();
        token.ThrowIfCancellationRequested();
    }

    protected override IReadOnlyList<Tween> ShowTween()
    {
        if (Cover != null)
            Popup.OpenSound.Trigger();
        // Shown again while it leaves, it fades in from where it is; its size begins anew.
        float From(Node2D? group) => _hasCome ? group?.Alpha ?? 0 : 0;
        List<Tween> tweens =
        [
            .. FadeTweens(Cover, From(Cover), 1, Math.Min(Popup.DimSeconds, Duration)),
            .. FadeTweens(CanvasGroup, From(CanvasGroup), 1, Duration / 2),
            ScaleTween(HiddenValue, Vector2.One, Ease.OutBack),
        ];
        if (_popup?.Ribbon is { } ribbon)
        {
            ribbon.Unfolded = 0;
            tweens.Add(new(this, 0, 1, Duration / 2, part => ribbon.Unfolded = part, delay: Duration / 2));
        }
        _hasCome = true;
        return tweens;
    }

    protected override IReadOnlyList<Tween> HideTween()
    {
        if (Cover != null && Shown)
            Popup.CloseSound.Trigger();
        return
        [
            ScaleTween(Vector2.One, HiddenValue, Ease.InBack),
            .. FadeTweens(CanvasGroup, CanvasGroup?.Alpha ?? 1, 0, Duration / 2, delay: Duration / 2),
            .. FadeTweens(Cover, Cover?.Alpha ?? 1, 0, Duration),
        ];
    }

    protected override void Disappeared() => _hasCome = false;

    Tween ScaleTween(Vector2 from, Vector2 to, Ease ease)
    {
        ContentTransform.Scale = from;
        return new(this, 0, 1, Duration, way => ContentTransform.Scale = Vector2.Lerp(from, to, way), ease);
    }
}
