namespace Wendlow;

partial class Assets
{
    public AirLiftAssets AirLift => field ??= new(_all, this);
}

/// The balloon flight, its screens and its button.
public sealed class AirLiftAssets(Catalogue assets, Assets all)
{
    static Picture Balloon => Picture.Shipped("art:hot-air-balloon");

    public GameEventAirLift AirLiftEventContent => assets.Get<GameEventAirLift>(it =>
    {
        it.TypeName = nameof(AirLiftEventContent);
        it.DevMenuCategory = "Events";
        it.Enabled = true;
        it.UnlockRequirementItemConfig = all.Items.AirLiftUnlock;
        it.EventViewController = AirLiftScreen;
        it.CollectViewController = AirLiftResultScreen;
        all.Hud.AddButton(HUDSide.Right, it.TypeName, () => AirLiftButton(it.ItemVisualConfigs[0].MoveTargetHandle));
        all.Teams.AddEventButton(it.TypeName, () => AirLiftButton(pointsFlyTo: null));
    });

    public AirLiftViewController AirLiftScreen => assets.Get<AirLiftViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new AirLiftView(all.Items.RowVisuals));
        it.HowToPlayViewController = AirLiftHowToPlay;
    });

    public AirLiftCollectViewController AirLiftResultScreen => assets.Get<AirLiftCollectViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new AirLiftCollectView(all.Items.RowVisuals)));

    public HowToPlayViewController AirLiftHowToPlay => assets.Get<HowToPlayViewController>(it => it.ViewLoader = ViewLoader.Template(() => new HowToPlayView(
        Terms.Get("AirLift/Title"),
        new(Icons.Dice, Terms.Get("AirLift/HowToScore")),
        new(Balloon, Terms.Get("AirLift/HowToClimb")),
        new(Icons.Gift, Terms.Get("AirLift/HowToWin"))), destroyAfterUse: true));

    GameEventButtonItemView AirLiftButton(MoveTargetHandle? pointsFlyTo) => new(Balloon, Hues.Event)
    {
        ViewController = AirLiftScreen,
        CurrencyItemView = GameEventButtonItemView.Points(),
        MoveTargetHandle = pointsFlyTo,
    };
}
