namespace Wendlow;

/// The home screen's place over the board.
public sealed class HomeViewTabViewController : TabController<HomeTabView>
{
    public HomeViewController Home { get; set; } = null!;

    public override void InitView(HomeTabView view) => view.MapButton.Badge.Count = EconomyManager.Instance.Economy.AmountOf(Home.Items.TravelTicket);

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        actions.Add("RollDice", View.RollDiceButton.LongPress.OnPointerDownAsync, () => Home.PlayRound(token));
        actions.Add("WorldMap", View.MapButton.OnClickAsync, () => Home.OpenWorldMap());
    }
}
