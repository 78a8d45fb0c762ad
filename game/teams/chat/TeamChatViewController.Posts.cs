using static Wendlow.TeamCalls;

namespace Wendlow;

/// Writing to the team, asking it for dice, and answering what mates have posted.
partial class TeamChatViewController
{
    /// With so many gifts waiting she has to collect before she asks again.
    public const int MaxPendingReceivedDice = 15;

    /// The requests in which the service has entered her, but for which her gift has not arrived.
    readonly HashSet<string?> _owedGifts = [];

    /// Asking for dice costs one of these.
    public ScriptableObjectItemConfig RequestItemConfig { get; set; } = null!;

    public static bool InputValid(string? input) => !string.IsNullOrEmpty(input);

    /// What she has typed stays in the field until the service has it.
    async Task Send()
    {
        var typed = View.Input.Text;
        if (!InputValid(typed.Trim()))
            return;
        var message = new TeamChatMessage
        {
            Message = typed.Trim(),
            MessageType = TeamChatMessageType.Message,
            Player = Teams.GetTeamChatPlayer(),
            SenderId = OlvixApi.PlayerID,
            Created = OlvixApi.AssumedBackendTime.ToUnixTimestamp(),
        };
        if (await Post(message))
            View.TakeFromInput(typed);
    }

    async Task RequestDice()
    {
        List<ReceivedItem>? gifts = null;
        await Reach(async () => (gifts = await GetGifts()) != null);
        if (gifts is { Count: >= MaxPendingReceivedDice })
        {
            View.TooltipTransform.Explain(Terms.Format("FailedDiceRequestMessage", MaxPendingReceivedDice), rise: 250, seconds: 4);
            return;
        }
        if (gifts == null || !_economy.CanRemove(RequestItemConfig.Create(1)))
            return;
        if (!await Post(new() { MessageType = TeamChatMessageType.Request }))
            return;
        _economy.RemoveItem(RequestItemConfig.Create(1));
        View.Init(RequestItemConfig, _economy);
    }

    static void GoToGifts(FlowStack stack) => stack.GoHome(new FlowPathStep(ActionNames.CollectReceivedDice));

    async Task<bool> Post(TeamChatMessage message)
    {
        if (!await Reach(async () => await Teams.SendMessage(_teamData?.Id, message) == 0))
            return false;
        View.FollowNewest();
        RefreshNow();
        return true;
    }

    Task Tap(FlowStack stack, ChatItemView item, CancellationToken token)
    {
        switch (item.GetItem())
        {
            case { MessageType: TeamChatMessageType.Request, MyMessage: true }:
                GoToGifts(stack);
                break;
            case { } request when item is ChatRequestItemView { CanHelp: true }:
                return Help(item, request);
            case { } reward when item is ChatTeamRewardMessageItemView { CanClaim: true } shared:
                return Claim(shared, reward, token);
            case { MessageType: TeamChatMessageType.Message } message:
                return OpenMenu(item, message, token);
        }
        return Task.CompletedTask;
    }

    /// Her answer is shown at once, and taken back if it does not arrive.
    async Task Help(ChatItemView item, TeamChatMessage request)
    {
        (request.ContributedIds ??= []).Add(OlvixApi.PlayerID);
        item.Init(request);
        if (!await Reach(() => Answer(request)))
            request.ContributedIds.Remove(OlvixApi.PlayerID);
        item.Init(request);
        RefreshNow();
    }

    /// Without her entry the service might put the gift to another request. A second try sends only what is still missing.
    async Task<bool> Answer(TeamChatMessage request)
    {
        if (!_owedGifts.Contains(request.Id) && !await Teams.IncChatMessageCollectable(request.Id))
            return false;
        _owedGifts.Add(request.Id);
        if (!await Teams.SendRequestedItem(request.SenderId))
            return false;
        _owedGifts.Remove(request.Id);
        return true;
    }

    async Task Claim(ChatTeamRewardMessageItemView item, TeamChatMessage reward, CancellationToken token)
    {
        var granted = await Reach(async () => (await GetMessages(ShownMessages))?.Exists(it => it.Id == reward.Id && NamesHer(it)) == true);
        RefreshNow();
        if (!granted)
            return;
        reward.ContributedIds?.Remove(OlvixApi.PlayerID);
        var flight = item.ClaimReward(item, token);
        TakenRewards.Add(reward.Id!);
        await flight;
    }

    /// Tells her when the service has refused or not answered.
    Task<bool> Reach(Func<Task<bool>> call) => ServiceCalls.Try(call, () => View.TooltipTransform.Explain(Terms.Get("Chat/Failed"), rise: 250, seconds: 4));
}
