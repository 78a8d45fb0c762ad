namespace Wendlow;

/// The road of all cities as a page of its own.
public sealed class WorldView : View
{
    public WorldView(IItemFactory ticketItemConfig) => CityCompletedView = Add(new CityCompletedView(ticketItemConfig));

    public CityCompletedView CityCompletedView { get; }
    public Button CloseButton => CityCompletedView.CloseButton;

    public override Task Show(CancellationToken token)
    {
        Active = true;
        LayoutNow();
        CityCompletedView.ScrollToStart(token);
        return base.Show(token);
    }
}
