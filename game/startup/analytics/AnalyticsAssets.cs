/*
 * Gives the tracking controller its screens and item configurations. `Init(ISaveData, Economy)`
 * later makes it the listener of these screens, and its statistics look up balances by the three
 * configurations. Both skip what is null, so an assignment missing here shows only as absent data.
 */
namespace Wendlow;

partial class Assets
{
    public AnalyticsAssets Analytics => field ??= new(_catalogue, this);
}

/// Who reports to the statistics.
public sealed class AnalyticsAssets(Catalogue assets, Assets all)
{
    public KolvaneTrackingController Tracking => assets.Get<KolvaneTrackingController>(it =>
    {
        it.HomeViewController = all.Home.HomeScreen;
        it.BoardViewController = all.Home.Board;
        it.QuestionViewController = all.Questions.QuestionScreen;
        it.HelpCityViewController = all.Cities.LocalsTab;
        it.ChooseDestinationViewController = all.Cities.AirportScreen;
        it.WorldMapViewController = all.WorldMap.WorldMapScreen;
        it.LevelUpViewController = all.Progression.LevelUpScreen;
        it.DiceConfig = all.Items.Dice;
        it.CashConfig = all.Items.Cash;
        it.LevelConfig = all.Items.Experience;
    });
}
