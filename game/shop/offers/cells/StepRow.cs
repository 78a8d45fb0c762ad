namespace Wendlow;

/// A product that has its turn: before it a padlock hangs on the price, after it a check mark stands there.
public abstract class StepRow : ProductRow
{
    const float Dimmed = 0.45f;

    protected StepRow(EconomyAssets items) : base(items, onPaper: true)
    {
        Padlock = Add(new Image(Picture.Shipped("locked"))
        {
            DieCut = true,
            Solid = false,
            Free = true,
            Anchor = Anchor.TopRight,
            Offset = new(-Gaps.XS, -Gaps.XS),
            Size = new(64),
            Alpha = 0,
        });
        CheckMark = Add(new CheckMark { Free = true, Anchor = Anchor.Right, Offset = new(-80, 0), Size = new(84), Alpha = 0 });
        // Its price could be read before its turn came.
        (PriceItemView!.Button as SlabButton)?.Reading = 0;
    }

    /// Whether its button buys.
    public bool IsOpen { get; private set; } = true;

    Image Padlock { get; }
    CheckMark CheckMark { get; }

    public override void RegisterCallback(Action<IClickableItemView> action) => base.RegisterCallback(cell =>
    {
        if (IsOpen)
            action(cell);
    });

    protected void SetOpen(bool open)
    {
        // She may still be clicking on the step before it, whose place it takes.
        if (open && !IsOpen)
            SlabButton.LetRest(this);
        IsOpen = PriceItemView!.Interactive = open;
    }

    /// For the states locked, open and taken, in this order.
    protected IStateSwitcherFeature[] StepLooks() =>
    [
        new SetCanvasGroupAlphaStateSwitcher(PriceItemView!, Dimmed, 1, 0),
        new SetCanvasGroupAlphaStateSwitcher(ItemView!, 1, 1, Dimmed),
        new SetCanvasGroupAlphaStateSwitcher(Padlock, 1, 0, 0),
        new SetCanvasGroupAlphaStateSwitcher(CheckMark, 0, 0, 1),
    ];
}
