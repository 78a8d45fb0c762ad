/*
 * Sets up the two races and their popups, one pair for the road and one for the water. A race and
 * its screen need each other, so each is handed to the other as a function: setting up a race asks
 * for its screen, while the screen asks for its race only when its view is built. Goals come
 * separately, through `ReadGoals`.
 */
using System.Runtime.CompilerServices;

namespace Wendlow;

partial class Assets
{
    public RaceAssets Races => field ??= new(_catalogue, this);
}

/// The two races, each with its popup and its button.
public sealed class RaceAssets(Catalogue assets, Assets all)
{
    const int ThirdPrizeDice = 15;

    public GameEventTrailmoorRace RaceEventContent => Race<GameEventTrailmoorRace>(RaceLook.Road, () => RaceScreen);
    public GameEventCrewBattle CrewBattleEventContent => Race<GameEventCrewBattle>(RaceLook.Water, () => CrewBattleScreen);
    public TrailmoorRaceViewController RaceScreen => Screen(RaceLook.Road, () => RaceEventContent);
    public TrailmoorRaceViewController CrewBattleScreen => Screen(RaceLook.Water, () => CrewBattleEventContent);

    /// The goals stand in the table of events, since the service paces the rivals by them.
    public void ReadGoals(IReadOnlyList<WeeklyEvent> table)
    {
        // Matched by type name; a race that the table lacks gets 0.
        foreach (var race in new RaceGameEvent[] { RaceEventContent, CrewBattleEventContent })
            race.RaceScoreGoal = table.FirstOrDefault(weekly => weekly.Name == race.TypeName)?.Goal ?? 0;
    }

    static BundleItem Prize(IEconomyItem item) => new(1, "RacePrize", [item]);

    /// <summary>
    /// The compiler fills `name` with the calling property's name, so renaming a property changes
    /// the name its asset is set up under.
    /// </summary>
    T Race<T>(RaceLook look, Func<TrailmoorRaceViewController> popup, [CallerMemberName] string name = "") where T : RaceGameEvent, new() => assets.Get<T>(it =>
    {
        all.Events.SetUp(it, name, all.Items.RaceUnlock, HUDSide.Left, look.Sign);
        it.EventViewController = popup();
        it.CollectViewController = popup();
        // In order of place. Their number is also how many finishers fill the podium.
        it.Rewards = [Prize(all.Collectibles.LootCrate.Create(1)), Prize(all.Collectibles.LootBox.Create(1)), Prize(all.Items.Dice.Create(ThirdPrizeDice))];
    }, name);

    TrailmoorRaceViewController Screen(RaceLook look, Func<RaceGameEvent> race, [CallerMemberName] string name = "") =>
        assets.Get<TrailmoorRaceViewController>(it =>
        {
            // Calling `race()` outside this template would send the two setups round in a circle.
            it.ViewLoader = ViewLoader.Template(() => new TrailmoorRaceView(look, race().Rewards, all.Items.RowVisuals));
            it.RewardVisualsHandle = all.Items.CollectVisuals;
        }, name);
}
