namespace Wendlow;

/// A product that has its turn: before it a padlock hangs on the price, after it a check mark stands there.
public abstract class StepRow : ProductRow
{
    const float Dimmed = 0.45f;

    protected StepRow(EconomyAssets places) : base(places, onPaper: true)
    {
        Padlock = Add(Sign("locked", Anchor.TopRight, new(-Gaps.XS, -Gaps.XS), 64));
        CheckMark = Add(Sign("check-mark-button", Anchor.Right, new(-80, 0), 92));
    }

    /// Whether its button buys.
    public bool IsOpen { get; private set; } = true;

    Image Padlock { get; }
    Image CheckMark { get; }

    public override void RegisterCallback(Action<IClickableItemView> action) => base.RegisterCallback(cell =>
    {
        if (IsOpen)
            action(cell);
    });

    protected void SetOpen(bool open) => IsOpen = PriceItemView!.Interactive = open;

    /// For the states locked, open and taken, in this order.
    protected IStateSwitcherFeature[] StepLooks() =>
    [
        new SetCanvasGroupAlphaStateSwitcher(PriceItemView!, Dimmed, 1, 0),
        new SetCanvasGroupAlphaStateSwitcher(ItemView!, 1, 1, Dimmed),
        new SetCanvasGroupAlphaStateSwitcher(Padlock, 1, 0, 0),
        new SetCanvasGroupAlphaStateSwitcher(CheckMark, 0, 0, 1),
    ];

    static Image Sign(string picture, Anchor anchor, Vector2 offset, float size) =>
        new(Picture.Shipped(picture)) { DieCut = true, Solid = false, Free = true, Anchor = anchor, Offset = offset, Size = new(size), Alpha = 0 };
}
