namespace Wendlow;

/// Every screen and object of one run of the game. A new run begins with a new one, so nothing is left over.
public sealed class Assets
{
    readonly Catalogue _all = new();

    public Assets()
    {
        Startup = new(_all);
        Items = new(_all, this);
        Progression = new(_all, this);
        Questions = new(_all, this);
        Board = new(_all, this);
        Cities = new(_all, this);
        Collectibles = new(_all, this);
        Home = new(_all, this);
    }

    public StartupAssets Startup { get; }
    public EconomyAssets Items { get; }
    public ProgressionAssets Progression { get; }
    public QuestionAssets Questions { get; }
    public BoardAssets Board { get; }
    public CityAssets Cities { get; }
    public CollectibleAssets Collectibles { get; }
    public HomeAssets Home { get; }

    /// Known once the files have been read.
    public GameContent Content { get; set; } = null!;

    /// Makes everything once, so that two objects of one name are found at the start and not in play.
    public void MakeAll()
    {
        foreach (var shelf in new object[] { Startup, Items, Progression, Questions, Board, Cities, Collectibles, Home })
            foreach (var property in shelf.GetType().GetProperties())
                property.GetValue(shelf);
    }
}
