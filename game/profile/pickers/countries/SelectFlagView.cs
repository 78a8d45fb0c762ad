namespace Wendlow;

/// A few flags side by side, where a list of all countries would be too much. No screen has it today: `SelectCountryView` is the one in use.
public sealed class SelectFlagView : DOTweenViewPopupAnimation
{
    public SelectFlagView()
    {
        var flags = new Grid { Columns = 4, Cell = new(200), Gap = new(Gaps.M) };
        ItemViewPool = new(flags, () => new CountryFlagListItemView());
        Popup = new(Terms.Get("Country")) { Children = [new Row { Justify = Align.Center, Children = [flags] }, ConfirmButton] };
    }

    public ItemViewPool<TeamBadgeListItemView> ItemViewPool { get; }
    public Button CloseButton => Popup.Close;
    public Button ConfirmButton { get; } = new PushButton(Terms.Get("Okay"));
}
