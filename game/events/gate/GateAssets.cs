/*
 * Sets up the content of the race, its two screens and the rules, and links them. Whoever asks for
 * GateEventContent gets it with both controllers attached, and GateScreen in turn brings the
 * rules. The views themselves are made inside the lambdas given to the loaders.
 */
namespace Wendlow;

partial class Assets
{
    public GateAssets Gate => field ??= new(_catalogue, this);
}

/// The race to the gate, its screens and its button.
public sealed class GateAssets(Catalogue assets, Assets all)
{
    public GameEventRaceToTheGate GateEventContent => assets.Get<GameEventRaceToTheGate>(it =>
    {
        // The name of the property is passed on as text, so renaming the property also changes
        // what SetUp receives.
        all.Events.SetUp(it, nameof(GateEventContent), all.Items.GateUnlock, HUDSide.Left, "airplane-departure");
        // Whoever has paid nothing is in neither group, and so is everybody while the game takes no money.
        it.SegmentationProvider = new PayerGroupSegmentationProvider
        {
            Segments =
            [
                new([KolvanePayerGroup.Shrimp, KolvanePayerGroup.Dolphin], 1),
                new([KolvanePayerGroup.Shark, KolvanePayerGroup.Whale, KolvanePayerGroup.Megalodon], 2),
            ],
        };
        // These two lines ask for the controllers while the content is being set up. Neither
        // controller's setup asks for the content, so there is no circle here.
        it.EventViewController = GateScreen;
        it.CollectViewController = GateResultScreen;
    });

    public RaceToTheGateViewController GateScreen => assets.Get<RaceToTheGateViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new RaceToTheGateView(all.Items.RowVisuals));
        it.HowToPlayViewController = GateHowToPlay;
    });

    public RaceToTheGateCollectViewController GateResultScreen => assets.Get<RaceToTheGateCollectViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new RaceToTheGateCollectView(all.Items.RowVisuals)));

    public HowToPlayViewController GateHowToPlay => assets.Get<HowToPlayViewController>(it => it.ViewLoader = ViewLoader.Template(() => EventAssets.Rules(
        "Gate/Title",
        (Icons.Knowledge, "Gate/HowToScore"),
        (Icons.Dice, "Gate/HowToHurry"),
        (Picture.Shipped("airplane-departure"), "Gate/HowToWin")), destroyAfterUse: true));
}
