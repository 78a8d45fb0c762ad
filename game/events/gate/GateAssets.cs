namespace Wendlow;

partial class Assets
{
    public GateAssets Gate => field ??= new(_all, this);
}

/// The race to the gate, its screens and its button.
public sealed class GateAssets(Catalogue assets, Assets all)
{
    static Picture Aeroplane => Picture.Shipped("airplane-departure");

    public GameEventRaceToTheGate GateEventContent => assets.Get<GameEventRaceToTheGate>(it =>
    {
        it.TypeName = nameof(GateEventContent);
        it.DevMenuCategory = "Events";
        it.Enabled = true;
        it.UnlockRequirementItemConfig = all.Items.GateUnlock;
        // Whoever pays nothing races against others who do not.
        it.SegmentationProvider = new PayerGroupSegmentationProvider
        {
            Segments =
            [
                new([KolvanePayerGroup.Shrimp, KolvanePayerGroup.Dolphin], 1),
                new([KolvanePayerGroup.Shark, KolvanePayerGroup.Whale, KolvanePayerGroup.Megalodon], 2),
            ],
        };
        EventAssets.Remind(it);
        it.EventViewController = GateScreen;
        it.CollectViewController = GateResultScreen;
        all.Hud.AddButton(HUDSide.Left, it.TypeName, () => GateButton(it.ItemVisualConfigs[0].MoveTargetHandle));
        all.Teams.AddEventButton(it.TypeName, () => GateButton(pointsFlyTo: null));
    });

    public RaceToTheGateViewController GateScreen => assets.Get<RaceToTheGateViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new RaceToTheGateView(all.Items.RowVisuals));
        it.HowToPlayViewController = GateHowToPlay;
    });

    public RaceToTheGateCollectViewController GateResultScreen => assets.Get<RaceToTheGateCollectViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new RaceToTheGateCollectView(all.Items.RowVisuals)));

    public HowToPlayViewController GateHowToPlay => assets.Get<HowToPlayViewController>(it => it.ViewLoader = ViewLoader.Template(() => new HowToPlayView(
        Terms.Get("Gate/Title"),
        new(Icons.Knowledge, Terms.Get("Gate/HowToScore")),
        new(Icons.Dice, Terms.Get("Gate/HowToHurry")),
        new(Aeroplane, Terms.Get("Gate/HowToWin"))), destroyAfterUse: true));

    GameEventButtonItemView GateButton(MoveTargetHandle? pointsFlyTo) => new(Aeroplane, Hues.Event)
    {
        ViewController = GateScreen,
        CurrencyItemView = GameEventButtonItemView.Points(),
        MoveTargetHandle = pointsFlyTo,
    };
}
