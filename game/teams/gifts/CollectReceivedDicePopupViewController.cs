using static Wendlow.TeamCalls;

namespace Wendlow;

/// Hands over the dice that mates have sent.
public sealed class CollectReceivedDicePopupViewController : ManagedViewController<CollectReceivedDicePopupView>, IHUDFilter, ICurrencyHUDFilter
{
    List<ReceivedItem> _items = [];
    bool _noAnswer;
    IItemFactory _giftedItem = null!;

    public CurrencyHUDController CurrencyHUD { get; set; } = null!;

    /// Call it before each push. A gift is worth one `giftedItem`.
    public async Task Init(IItemFactory giftedItem, Economy economy)
    {
        _giftedItem = giftedItem;
        var gifts = await ServiceCalls.Ask(GetGifts);
        _items = gifts ?? [];
        _noAnswer = gifts == null;
    }

    /// The teams' page, which also leads here, has no balances to which the dice could fly.
    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [CurrencyHUD];

    public IEnumerable<IItemFactory> GetActiveCurrencies() => [_giftedItem];

    public override void InitView(CollectReceivedDicePopupView view)
    {
        view.Init(_items);
        view.NoReceivedText.Text = Terms.Get(_noAnswer ? "NoConnection" : "Chat/NoGifts");
        view.RefreshDiceToReceive(_giftedItem.Create(_items.Count));
    }

    public Task TryClaimReward(ReceivedItem receivedItem) => Claim([receivedItem]);

    public Task TryClaimAll() => Claim([.. _items]);

    public override Task InternalPush(FlowStack stack, CollectReceivedDicePopupView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close));
        if (_items.Count > 0)
            actions.Add(new FlowAction(view.CollectAllButton.OnClickAsync, () => CollectAll(view)));
        else
            actions.Add(new FlowAction(view.RequestButton.OnClickAsync, () => GoToChat(stack)));
        foreach (var row in view.ClaimObjects.GetItemViews())
            actions.Add(new FlowAction(row.ClaimButton.OnClickAsync, () => CollectOne(view, row)));
    });

    /// Without a team there is no chat to go on to.
    static void GoToChat(FlowStack stack) =>
        stack.GoHome(Teams.InTeam ? [HomeView.WayTo(HomeView.TeamsPage), new(ActionNames.ChatTab)] : [HomeView.WayTo(HomeView.TeamsPage)]);

    async Task CollectOne(CollectReceivedDicePopupView view, ClaimDiceObjectView row)
    {
        await TryClaimReward(row.ReceivedItem!);
        view.RefreshDiceToReceive(_giftedItem.Create(_items.Count));
        if (!_items.Contains(row.ReceivedItem!))
            await view.OnItemClaimed(row);
    }

    async Task CollectAll(CollectReceivedDicePopupView view)
    {
        await TryClaimAll();
        await view.OnAllClaimed();
        InitView(view);
    }

    /// What she has collected on another machine only leaves the list. The dice fly on while she collects the next.
    async Task Claim(IReadOnlyList<ReceivedItem> gifts)
    {
        if (await ServiceCalls.Ask(GetGifts) is not { } waiting)
        {
            View.Explain(Terms.Get("Chat/Failed"));
            return;
        }
        _items.RemoveAll(gifts.Contains);
        var granted = gifts.Select(gift => gift.Id!).Intersect(waiting.Select(gift => gift.Id!)).ToArray();
        if (granted.Length == 0)
            return;
        WendlowManager.GiveEconomyRewardsSafely(_giftedItem.Create(granted.Length), "Team gift", Game.RunToken).Forget();
        TakenGifts.Add(granted);
    }
}
