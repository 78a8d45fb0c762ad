namespace Vistrel;

/// Pages that explain a feature, with a bar for each and buttons to turn them.
public class HowToPlayView : StockDialogView
{
    public HowToPlayView(string title, params IReadOnlyList<HowToPlayPageView> pages)
    {
        Pages = pages;
        PageStepContainer.Grow = 1;
        PreviousButton.Active = pages.Count > 1;
        var foot = new Row(Gaps.M) { Align = Align.Center, Children = [PreviousButton, PageStepContainer, NextButton] };
        Popup = new(title) { Children = [new Book { Children = pages }, foot] };
    }

    public IReadOnlyList<HowToPlayPageView> Pages { get; }
    public Node2D PageStepContainer { get; } = new Row(Gaps.XS);
    public Func<Bar> PageStepPrefab { get; init; } = () => new() { Grow = 1, Height = 24 };
    public Button NextButton { get; } = new MarkButton(Mark.On) { Shortcuts = [Key.Enter, Key.Space, Key.Right] };
    public Button PreviousButton { get; } = new MarkButton(Mark.Back) { Shortcuts = [Key.Left] };
    public Button CloseButton => Popup.Close;

    public Bar AddPageStep() => PageStepContainer.Add(PageStepPrefab());

    /// As high as its highest page, so that the buttons stay under the pointer.
    sealed class Book : Node2D
    {
        protected override Vector2 MeasureContent(float maxWidth) =>
            Children.OfType<Node2D>().Aggregate(Vector2.Zero, (size, page) => Vector2.Max(size, page.Measure(maxWidth)));
    }
}
