/*
 * Holds the countries of the flag game and wires its screen, its help page, the item that starts a
 * round and a developer's door to that item. Collecting the item opens the screen through a
 * fragment, and the screen in turn knows the item as its round. The table gives each country's
 * place and glow, and Country turns a row of it into a record.
 */
namespace Wendlow;

partial class Assets
{
    public PinGameAssets PinGame => field ??= new(_catalogue, this);
}

/// The flag game, and the item that starts one.
public sealed class PinGameAssets(Catalogue assets, Assets all)
{
    /// Large enough to be hit without zooming. The numbers are those of ISO 3166, and `size` is that of the glow.
    public static IReadOnlyList<PinGameCountry> Countries =>
    [
        Country("RU", 643, 0.749f, 0.710f, size: 2.72f),
        Country("CA", 124, 0.182f, 0.681f, size: 1.42f),
        Country("CN", 156, 0.758f, 0.544f, size: 1.02f),
        Country("US", 840, 0.193f, 0.559f, size: 0.96f),
        Country("BR", 76, 0.322f, 0.298f, size: 0.67f),
        Country("AU", 36, 0.842f, 0.223f, size: 0.67f),
        Country("IN", 356, 0.690f, 0.468f, size: 0.49f),
        Country("AR", 32, 0.288f, 0.169f, size: 0.59f),
        Country("KZ", 398, 0.656f, 0.610f, size: 0.68f),
        Country("DZ", 12, 0.476f, 0.496f, size: 0.35f),
        Country("SA", 682, 0.593f, 0.474f, size: 0.35f),
        Country("MX", 484, 0.184f, 0.473f, size: 0.51f),
        Country("ID", 360, 0.786f, 0.352f, size: 0.35f),
        Country("IR", 364, 0.620f, 0.519f, size: 0.35f),
        Country("MN", 496, 0.755f, 0.601f, size: 0.54f),
        Country("PE", 604, 0.262f, 0.308f, size: 0.35f),
        Country("ZA", 710, 0.539f, 0.206f, size: 0.35f),
        Country("CO", 170, 0.266f, 0.372f, size: 0.35f),
        Country("EG", 818, 0.552f, 0.486f, size: 0.35f),
        Country("NG", 566, 0.491f, 0.400f, size: 0.35f),
        Country("TR", 792, 0.567f, 0.554f, size: 0.35f),
        Country("MG", 450, 0.599f, 0.256f, size: 0.35f),
        Country("FR", 250, 0.476f, 0.600f, size: 0.35f),
        Country("ES", 724, 0.459f, 0.563f, size: 0.35f),
        Country("SE", 752, 0.516f, 0.713f, size: 0.36f),
    ];

    public PinGameViewController Screen => assets.Get<PinGameViewController>(it =>
    {
        // The view is not kept after use, so the next round starts with a new one.
        it.ViewLoader = ViewLoader.Template(() => new PinGameView(all.Items.RowVisuals), destroyAfterUse: true);
        // Countries builds a new list at each read, so this one belongs to the controller.
        it.PinGameCountries = Countries;
        it.Round = PinGamePropagator;
        it.Reward = new([new("Cash", 1)]);
        it.HowToPlayViewController = HowToPlay;
        it.BoardViewController = all.Board.Controller;
    });

    /// <summary>
    /// The controller's type is not particular to this game, so the entry gets a name of its own.
    /// </summary>
    public HowToPlayViewController HowToPlay => assets.Get<HowToPlayViewController>(it => it.ViewLoader = ViewLoader.Template(() => new HowToPlayView(
        Terms.Get("PinGame/Title"),
        new(Picture.Shipped("world-map"), Terms.Get("PinGame/HowToDrag")),
        new(Picture.Shipped("brain"), Terms.Get("PinGame/HowToScore"))), destroyAfterUse: true), "PinGameHowToPlay");

    /// <summary>
    /// The fragment is made in a lambda, so Screen is read only on collecting. Read during setup,
    /// Screen and this item would each ask for the other without end.
    /// </summary>
    public PinGameItemConfig PinGamePropagator => all.Items.Item<PinGameItemConfig>(it =>
        it.CollectView = () => new PinGamePropagatorFragment { PinGameViewController = Screen, FlowHandle = all.Startup.Screens });

    /// <summary>
    /// Gives one item through the ordinary way of granting rewards, so the whole path from the item
    /// to the game can be tried.
    /// </summary>
    public DevDoor PinGameDoor => assets.Get<DevDoor>(it =>
        it.To("Flag game as a reward", _ => WendlowManager.GiveEconomyRewardsSafely(PinGamePropagator.Create(1), "Developer", Game.RunToken)));

    /// <summary>
    /// One code serves three ends: as it stands it is the id and the end of the name's key, and in
    /// lower case it finds the flag. RU gives PinGame/Country/RU and the flag ru, while 643 gives
    /// the mask colour. A dropped flag is matched by the id, so no code may appear twice.
    /// </summary>
    static PinGameCountry Country(string code, int number, float u, float v, float size) =>
        new(code, "PinGame/Country/" + code, FlagIconUtils.GetFlagSpriteForCountry(code.ToLowerInvariant()), CountryShapes.MaskOf(number))
        {
            // For RU, 0.749 and 0.710 lie three quarters of the way to the right and seven tenths
            // of the way up. Its size of 2.72 is a radius of 0.272 of the map's width; with the
            // default edges the glow is full up to about 0.163 and gone at 0.272.
            UvPos = new(u, v),
            Size = size,
        };
}
