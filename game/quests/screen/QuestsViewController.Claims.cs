namespace Wendlow;

/// Rewards. Each is marked and paid before anything moves.
partial class QuestsViewController
{
    /// Does nothing for a quest that is not due.
    public async Task ClaimQuestReward(QuestItemView itemView, bool shouldAwait, ItemVisualsHandle? visualsHandle)
    {
        if (itemView.Quest == null || _questSystem.Claim(itemView.Quest) is not { } reward)
            return;
        itemView.ClaimButton?.Active = false;
        itemView.UpdateStateChangers(animated: false);
        Refresh();
        var giving = WendlowManager.GiveEconomyRewardsSafely(reward, "Quest", Token, itemView.WorldPosition, overrideVisuals: visualsHandle);
        if (shouldAwait)
            await Busy(giving, View.CloseButton, View.BusyParts);
        else
            giving.Forget();
    }

    /// For developers: claimed milestones can be claimed again.
    public void ResetQuests()
    {
        foreach (var milestone in _orderedMilestones.Where(it => it.Claimed))
            _economy.RemoveItem(milestone.Create(1));
        View.MilestoneScrollerViewPool.SetData(_orderedMilestones);
        UpdateNotifications();
    }

    /// A row remembers its click only until the screen is opened again, so the quest itself is asked too.
    static void AddClaim(FlowActions actions, RewardedQuestItemView row, Func<RewardedQuestItemView, Task> claim) =>
        actions.Add(new FlowAction(row.ClaimButton!.OnClickAsync, () =>
        {
            if (row.ClaimedClicked || !IsDue(row.Quest))
                return Task.CompletedTask;
            row.ClaimedClicked = true;
            return claim(row);
        }));

    async Task ClaimDaily(RewardedQuestItemView row)
    {
        WeeklyQuestTracker.TriggerQuests(row.GetReward(_economy)?.Amount ?? 0);
        await ClaimQuestReward(row, shouldAwait: true, null);
        View.WeeklyGoalItemView.Refresh(animated: true).Forget();
        ShowOtherProgress();
    }

    async Task ClaimWeekly(RewardedQuestItemView row)
    {
        await ClaimQuestReward(row, shouldAwait: true, GiftVisualHandle);
        WendlowUserDataManager.SetWeeklyResetDate();
        SetupWeeklyQuests();
        View.ShowDailies(true);
        ShowOtherProgress();
    }

    async Task ClaimMilestone(MilestoneScrollerCellView cell)
    {
        var milestone = _orderedMilestones[cell.DataIndex];
        if (!milestone.Claimable)
            return;
        milestone.Claim();
        UpdateNotifications();
        var rewards = milestone.GetRewards().OfType<IEconomyItem>().ToList();
        var giving = WendlowManager.GiveEconomyRewardsSafely(rewards, $"Milestone {milestone.TypeName} completed", Token);

        // While the rewards fly the list can be scrolled, and the cell may get another milestone.
        cell.Init(milestone, cell.DataIndex);
        await Busy(giving, View.CloseButton, View.BusyParts);
        ShowOtherProgress();
    }

    /// One quest's dice may be what another one asks for.
    void ShowOtherProgress()
    {
        foreach (var row in View.DailiesItemViewPool.GetItemViews())
            row.Refresh(animated: true).Forget();
        UpdateNotifications();
    }
}
