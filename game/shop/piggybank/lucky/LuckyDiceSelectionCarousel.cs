namespace Wendlow;

/// The faces of the die, with her lucky number in the middle.
public sealed class LuckyDiceSelectionCarousel : SelectionCarousel<LuckyDiceItemView, LuckyDiceData>
{
    const int NeverChosen = -1, UsualNumber = 3;

    public LuckyDiceSelectionCarousel() : base(() => new())
    {
        Size = new(500, 170);
        CarouselItemViewPositions = [new(new(-170, 0), 0.62f, 0.45f), new(), new(new(170, 0), 0.62f, 0.45f)];
    }

    static int LuckyNumber => WendlowUserDataManager.DiceLuckyNumber == NeverChosen ? UsualNumber : WendlowUserDataManager.DiceLuckyNumber;

    /// Who has never chosen gets the one that she was shown.
    public static void EnsureLuckyNumber()
    {
        if (WendlowUserDataManager.DiceLuckyNumber == NeverChosen)
            WendlowUserDataManager.DiceLuckyNumber = UsualNumber;
    }

    public void ShowLuckyNumber(IReadOnlyList<LuckyDiceData> faces) => Init(faces, LuckyNumber - 1);

    /// Turns, and makes what then stands in the middle her lucky number.
    public void Choose(int direction)
    {
        Pagination(direction);
        WendlowUserDataManager.DiceLuckyNumber = GetCurrentItemData()?.Number ?? UsualNumber;
    }

    public Node2D Between(Button previous, Button next) => new Hollow(Gaps.XS)
    {
        Children =
        [
            new Label { Text = Terms.Get("PiggyBank/LuckyNumber"), Style = Fonts.Label, Align = Align.Center },
            new Row(Gaps.M) { Justify = Align.Center, Children = [previous, this, next] },
        ],
    };
}
