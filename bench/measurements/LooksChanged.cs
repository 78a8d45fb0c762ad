/*
 * Flips the look of fifty cards at a steady beat, each look made of four switchers that run
 * together. Build makes the cards and keeps each with its changer in `_cards`; Before goes through
 * that list, so Build has to come first.
 */
namespace Bench.Measurements;

/// Fifty cards that change their look again before they have arrived at the last one.
sealed class LooksChanged : FrameMeasurement
{
    readonly List<(Node2D Card, BoolStateChanger Look)> _cards = [];

    public override string Name => "50 looks changed";

    protected override Node2D Build()
    {
        var grid = new Grid { Columns = 5, Gap = new(Gaps.S), Padding = Gaps.L };
        for (var i = 0; i < 50; i++)
        {
            var mark = new Image(Icons.Gift) { Solid = false, Size = new(90) };
            var card = grid.Add(new Card { Children = [mark, new Label { Text = "Open", Style = Fonts.Small }] });
            // One flip concerns the card's scale, the mark's opacity and colour, and whether the
            // label is enabled. Children[1] is the label because the mark is put in before it.
            _cards.Add((card, new(
                new SetScaleStateSwitcher(card, Vector2.One, new(0.9f)),
                new SetCanvasGroupAlphaStateSwitcher(mark, 1, 0.3f),
                new SetColorStateSwitcher(mark, SKColors.White, SKColors.Gray),
                new SetEnabledStateSwitcher(card.Children[1], true, false))));
        }
        return new Node2D { Children = [new Table(), grid] };
    }

    protected override void Before(int frame, GameLoop loop)
    {
        // Frames 0, 12 and 24 flip the cards, those between leave the running changes alone.
        if (frame % 12 != 0)
            return;
        foreach (var (card, look) in _cards)
            look.SetStateAnimated(!look.CurrentState, card);
    }
}
