namespace Wendlow;

/// Asks the team for dice, or tells how long it is until she may ask again.
public sealed class AskForDiceButton : SlabButton
{
    readonly Label _title, _purpose, _wait;

    public AskForDiceButton() : this(new(), new(), new())
    {
    }

    AskForDiceButton(Label title, Label purpose, Label wait) : base(Hues.Info, Radii.Card, 12, title, purpose, wait)
    {
        _title = title;
        _purpose = purpose;
        _wait = wait;
        Size = new(270, 120);
        title.Text = Terms.Get("Chat/Ask");
        title.Margins = new(Gaps.S, 0, Gaps.S, 42);
        foreach (var note in new[] { purpose, wait })
            note.Margins = new(Gaps.S, 58, Gaps.S, Gaps.XS);
        foreach (var label in new[] { title, purpose, wait })
            label.Align = Align.Center;
        Price = Add(new PriceItemView
        {
            AmountText = purpose,
            CollectTerm = "Chat/ForDice",
            RemainingTimeContent = wait,
            SetRemainingTime = new TextSetRemainingTime(wait),
            AvailableStateChanger = new(new SetButtonInteractable(this, false, true) { Duration = 0 }),
        });
        Restyle();
    }

    public PriceItemView Price { get; }

    protected override void Restyle()
    {
        _title.Style = Fonts.Heading.At(44).On(Ground);
        _purpose.Style = Fonts.Small.On(Ground);
        _wait.Style = _purpose.Style;
    }
}
