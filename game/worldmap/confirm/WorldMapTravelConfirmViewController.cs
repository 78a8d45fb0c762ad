namespace Wendlow;

/// Stay or fly? The answer is true for flying. Nothing asks it in play: on the map a click on the city's card is enough.
public sealed class WorldMapTravelConfirmViewController : ManagedResultViewController<bool, WorldMapTravelConfirmView>
{
    Node2D _content = null!;
    CityConfig _cityConfig = null!;

    public WorldMapTravelConfirmViewController() => ViewLoader = ViewLoader.Template(() => new WorldMapTravelConfirmView());

    public HomeViewController Home { get; set; } = null!;
    public HomeViewTabViewController BoardTab { get; set; } = null!;

    /// `content` is lifted into the popup, and put back afterwards.
    public void Init(Node2D content, CityConfig cityConfig)
    {
        _content = content;
        _cityConfig = cityConfig;
    }

    public override void InitView(WorldMapTravelConfirmView view) => view.Init(_content, _cityConfig);

    protected override async Task<bool> InternalPush(FlowStack stack, WorldMapTravelConfirmView view, CancellationToken token)
    {
        var travel = false;
        await RunActions(actions =>
        {
            actions.Add("Stay", view.StayButton.OnClickAsync, Stay);
            actions.Add("Travel", view.TravelButton.OnClickAsync, () =>
            {
                travel = true;
                Close();
            });
        });
        return travel;
    }

    /// She stays, but the journey goes on in that city.
    void Stay()
    {
        Home.UpdateCurrentProgressCityConfig(_cityConfig);
        BoardTab.UpdateCurrentProgressCityConfig(_cityConfig);
        Close();
    }
}
