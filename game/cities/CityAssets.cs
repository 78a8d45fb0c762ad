/*
 * Gives the program its one `CityAssets`, made at the first read and then kept, and configures
 * what records a player's belongings in a city. Each of these transactors names its own page of
 * saved data; two with one name would meet on the same page, so a new one needs an unused name.
 */
namespace Wendlow;

partial class Assets
{
    public CityAssets Cities => field ??= new(_catalogue, this);
}

/// What is owned in a city, and what leads on from there.
public sealed partial class CityAssets(Catalogue assets, Assets all)
{
    public HelpPersonItemTransactor Locals => assets.Get<HelpPersonItemTransactor>(it =>
    {
        it.SaveDataPageName = "locals";
        it.DevMenuCategory = "Locals";
    });

    public JobItemTransactor Jobs => assets.Get<JobItemTransactor>(it =>
    {
        it.SaveDataPageName = "jobs";
        it.DevMenuCategory = "Jobs";
    });

    public SightsItemTransactor Landmarks => assets.Get<SightsItemTransactor>(it =>
    {
        it.SaveDataPageName = "landmarks";
        it.DevMenuCategory = "Landmarks";
    });

    public SouvenirItemTransactor Souvenirs => assets.Get<SouvenirItemTransactor>(it => it.SaveDataPageName = "city_souvenirs");

    public CityCollectibleTransactor CityCollectibles => assets.Get<CityCollectibleTransactor>(it =>
    {
        it.SaveDataPageName = "cities";
        it.DevMenuCategory = "Cities";
    });
}
