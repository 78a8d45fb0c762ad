namespace Wendlow;

/// A quest with marks on its way, each of which pays by itself.
public sealed class SubGoalQuestItemView : RewardedQuestItemView
{
    const float Pause = 0.5f;

    /// `subGoalTargets` are shares of the quest's target, each with the reward of the same place.
    public SubGoalQuestItemView(ItemVisualsHandle visuals, IReadOnlyList<float> subGoalTargets, IReadOnlyList<EconomyItemQuantity> subGoalRewards)
    {
        var rewards = new Row(Gaps.XS);
        SubGoalTargets = subGoalTargets;
        SubGoalRewards = subGoalRewards;
        ProgressBarGoals = [.. subGoalTargets.Select(share => new ProgressBarGoal(visuals) { Anchor = Anchor.At(share, 0), Pivot = new(0.5f, 0) })];
        DescriptionText = new() { Style = Fonts.Label, Wrap = true };
        AmountText = QuestTemplates.Count();
        ImageProgressFill = new() { Height = QuestTemplates.BarHeight, Children = [AmountText] };
        EconomyItemQuantityViewPool = new(rewards, () => QuestTemplates.Reward(visuals));
        var way = new Column(Gaps.XS) { Grow = 1, Children = [DescriptionText, new Node2D { Height = 84, Children = ProgressBarGoals }, ImageProgressFill] };
        Children = [new Hollow { Padding = Gaps.M, Children = [new Row(Gaps.M) { Align = Align.End, Children = [way, rewards] }] }];
    }

    public IReadOnlyList<float> SubGoalTargets { get; }
    public IReadOnlyList<EconomyItemQuantity> SubGoalRewards { get; }
    public IReadOnlyList<ProgressBarGoal> ProgressBarGoals { get; }

    string Key => Quest?.Condition?.ConditionTypeName ?? "";

    public override void Init(QuestSystem questSystem, Economy economy)
    {
        base.Init(questSystem, economy);
        Setup();
    }

    public void Setup()
    {
        foreach (var (index, goal) in ProgressBarGoals.Index())
        {
            goal.EconomyItemQuantityViewPool.Init(SubGoalRewards[index].GetEconomyItem());
            goal.Checkmark.Active = SubGoalClaimed(index);
        }
    }

    public bool SubGoalReached(int index) => Quest?.AmountNormalized >= SubGoalTargets[index];

    public bool SubGoalClaimed(int index) => WendlowUserDataManager.GetSubGoalsClaimed(Key, index);

    /// Pays the marks that have been reached, one after the other.
    public override async Task Refresh(bool animated)
    {
        await base.Refresh(animated);
        foreach (var (index, goal) in ProgressBarGoals.Index())
        {
            if (SubGoalReached(index) && !SubGoalClaimed(index))
            {
                var pause = Game.Seconds(Pause, Game.RunToken);
                WendlowUserDataManager.SetSubGoalsClaimed(Key, index);
                // Whatever the quest, the statistics know its marks by this name.
                WendlowManager.GiveEconomyRewardsSafely(
                    SubGoalRewards[index].GetEconomyItem(), "Weekly sub goal reward", Game.RunToken, goal.WorldPosition, after: pause).Forget();
                await pause;
            }
            Setup();
        }
    }

    public void ResetGoals() => WendlowUserDataManager.ResetSubGoals(Key);
}
