namespace Wendlow;

partial class Assets
{
    public AirLiftAssets AirLift => field ??= new(_catalogue, this);
}

/// The balloon flight that each player makes for herself, its screens and its button. `BalloonAssets` has the one for a team.
public sealed class AirLiftAssets(Catalogue assets, Assets all)
{
    const string EventPicture = "art:hot-air-balloon";

    public GameEventAirLift AirLiftEventContent => assets.Get<GameEventAirLift>(it =>
    {
        all.Events.SetUp(it, nameof(AirLiftEventContent), all.Items.AirLiftUnlock, HUDSide.Right, EventPicture);
        // The flight ends early in the morning, so she is reminded the evening before.
        it.PushEndInterval = 12;
        it.EventViewController = AirLiftScreen;
        it.CollectViewController = AirLiftResultScreen;
    });

    public AirLiftViewController AirLiftScreen => assets.Get<AirLiftViewController>(it =>
    {
        it.ViewLoader = ViewLoader.Template(() => new AirLiftView(all.Items.RowVisuals));
        it.HowToPlayViewController = AirLiftHowToPlay;
    });

    public AirLiftCollectViewController AirLiftResultScreen => assets.Get<AirLiftCollectViewController>(it =>
        it.ViewLoader = ViewLoader.Template(() => new AirLiftCollectView(all.Items.RowVisuals)));

    public HowToPlayViewController AirLiftHowToPlay => assets.Get<HowToPlayViewController>(it => it.ViewLoader = ViewLoader.Template(() => EventAssets.Rules(
        "AirLift/Title",
        (Icons.Dice, "AirLift/HowToScore"),
        (Picture.Shipped(EventPicture), "AirLift/HowToClimb"),
        (Icons.Gift, "AirLift/HowToWin")), destroyAfterUse: true));
}
