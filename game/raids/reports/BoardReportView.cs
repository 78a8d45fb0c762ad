/*
 * Lays out the popup for raid reports: a list that holds both the loading text and the report
 * rows. BoardReportViewController fills Items and switches the loading text off once the rows are
 * there.
 */
namespace Wendlow;

/// Who has been at the player's city while she was away.
public sealed class BoardReportView : DOTweenViewPopupAnimation
{
    public BoardReportView()
    {
        Items = new(List.Rows);
        // The argument is ignored: reports of either type get the same kind of row.
        Items.SetPrefabProvider(_ => () => new BoardReportItemView());
        List.Add(LoadingCanvasGroup);
        Popup = new(Terms.Get("BoardReport/Title")) { Children = [List] };
    }

    public ShortList List { get; } = new();
    public MultiTypeItemViewPool<BoardReportItemView, WendlowBoardReportData> Items { get; }
    public Button CloseButton => Popup.Close;

    public Node2D LoadingCanvasGroup { get; } = new Hollow
    {
        Justify = Align.Center,
        Children = [new Label { Text = Terms.Get("BoardReport/Loading"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center }],
    };
}
