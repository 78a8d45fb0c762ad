namespace Wendlow;

/// The place where the city's cards are kept.
public sealed class AlbumTabController : TabController<AlbumTabView>, IHUDFilter
{
    /// The city in which the player is.
    public Func<City> City { get; set; } = null!;

    /// Its title stands where the balances would be.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public override void InitView(AlbumTabView view) => view.Init(City());
}
