namespace Wendlow;

/// Shares the player's invitation, and pays for the friends who have followed it. Its quest begins anew each time it is done.
public sealed class InviteFriendsViewController : ManagedViewController<InviteFriendsView>, ICurrencyHUDFilter
{
    /// Seconds before the bar moves.
    const float Breather = 0.3f;

    Economy _economy = null!;
    QuestSystem _questSystem = null!;

    public QuestPlacementConfig InvitedFriendsQuestPlacement { get; set; } = null!;
    public TriggerQuestConfig TriggerQuestConfig { get; set; } = null!;
    public TriggerQuestTracker InvitedFriendsQuestTracker { get; set; } = null!;
    public ItemVisualsHandle GiftVisualHandle { get; set; } = null!;

    /// The dice for the first friends fly there.
    public IReadOnlyList<IItemFactory> TopBarCurrencies { get; set; } = [];

    public IEnumerable<IItemFactory> GetActiveCurrencies() => TopBarCurrencies;

    public void Init(Economy economy, QuestSystem questSystem)
    {
        _economy = economy;
        _questSystem = questSystem;
        // One that is claimed would swallow all later friends.
        if (GetQuest() is null or { Claimed: true })
            StartNextQuest();
    }

    public QuestItem? GetQuest() => _questSystem.GetQuests(InvitedFriendsQuestPlacement).FirstOrDefault();

    public override void InitView(InviteFriendsView view) => ShowQuest(view.QuestItemView);

    public void Invite() => WendlowUserDataManager.InviteFriends();

    public async Task TryClaimRewards()
    {
        await Game.Seconds(Breather, Token);
        await View.QuestItemView.Refresh(animated: true);
        if (GetQuest() is { Completed: true, Claimed: false })
            await ClaimQuestReward(View.QuestItemView, shouldAwait: true, GiftVisualHandle);
    }

    /// The next quest stands before the reward flies, so that a game that ends meanwhile loses nothing.
    public async Task ClaimQuestReward(SubGoalQuestItemView itemView, bool shouldAwait, ItemVisualsHandle? visualsHandle)
    {
        if (itemView.Quest is not { } quest || itemView.GetReward(_economy) is not { } reward)
            return;
        quest.SetClaimed(_questSystem, true);
        itemView.UpdateStateChangers(animated: true);
        itemView.ResetGoals();
        StartNextQuest();
        var flight = WendlowManager.GiveEconomyRewardsSafely(reward, "Invite Friends", Token, itemView.WorldPosition, overrideVisuals: visualsHandle);
        if (shouldAwait)
            await flight;
        else
            flight.Forget();
        ShowQuest(itemView);
        await TryClaimRewards();
    }

    public override Task InternalPush(FlowStack stack, InviteFriendsView view, CancellationToken token)
    {
        // The buttons work while the service counts.
        var counting = CountFriends();
        var counted = false;
        return RunActions(actions =>
        {
            if (!counted)
                actions.Add(new FlowAction(end => Game.Until(() => counting.IsCompleted, end), () =>
                {
                    counted = true;
                    ShowQuest(view.QuestItemView);
                    return TryClaimRewards();
                }));
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add(new FlowAction(view.InviteButton.OnClickAsync, Invite));
        });
    }

    /// The service tells of each friend only once, so the answer counts even if the screen has closed.
    Task CountFriends() => Guard.Await("The invited friends could not be counted.", () =>
        WendlowUserDataManager.GetInvitedPlayers(InvitedFriendsQuestTracker.TriggerQuestsAddValue));

    void ShowQuest(SubGoalQuestItemView itemView) => itemView.Init(GetQuest(), _questSystem, _economy);

    /// Friends beyond the old goal count towards the new one. The tracker's own count has them already.
    void StartNextQuest()
    {
        var excessInvites = GetQuest() is { } done ? done.Amount - done.MaxAmount : 0;
        foreach (var quest in _questSystem.GetQuests(InvitedFriendsQuestPlacement))
            _questSystem.CompleteQuest(quest);
        _questSystem.StartQuests([TriggerQuestConfig], InvitedFriendsQuestPlacement);
        if (excessInvites > 0)
            InvitedFriendsQuestTracker.SetQuests(excessInvites);
    }
}
