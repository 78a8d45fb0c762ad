namespace Wendlow;

/// The place where the city's cards are kept.
public sealed class AlbumTabController : TabController<AlbumTabView>
{
    /// The city in which the player is.
    public Func<City> City { get; set; } = null!;

    public override void InitView(AlbumTabView view) => view.Init(City());
}
