namespace Wendlow;

/// A popup with two lists behind two tabs: the teams of the group, and the members of her own.
public abstract class TeamListsView : GameEventPopupBaseView
{
    protected TeamListsView(ItemVisualsHandle rewardVisuals) : base(() => new GameEventTeamItemView(rewardVisuals) { ScalesReward = true })
    {
        Crew = new(() => new GameEventPlayerItemView(rewardVisuals) { ScalesReward = true });
        TopListType = new(new SetEnabledStateSwitcher(CrewPage, true, false), new SetEnabledStateSwitcher(RacePage, false, true))
        {
            CurrentState = Wendlow.TopListType.Race,
        };
    }

    public StandingsList Crew { get; }
    public ClickableItemViewPool<GameEventListItemView> TeamMatesItemViewPool => Crew.Pool;
    public StateChanger<TopListType> TopListType { get; }
    public VistrelButton RaceBtn => (VistrelButton)Tabs.ButtonForTab(0);
    public VistrelButton MyCrewBtn => (VistrelButton)Tabs.ButtonForTab(1);

    protected Tabs Tabs { get; } = new(Terms.Get("TeamEvents/Teams"), Terms.Get("TeamEvents/MyCrew"));

    // What each tab shows; the event puts the lists on them.
    protected Node2D RacePage { get; } = new();
    protected Node2D CrewPage { get; } = new() { Active = false };

    public void ShowList(TopListType list)
    {
        TopListType.SetState(list);
        Tabs.Chosen = list == Wendlow.TopListType.Race ? 0 : 1;
    }

    /// Lists the members by what they have brought to their team's entry.
    public void ShowCrew(List<WendlowUserData> members, GameEventTeam team)
    {
        var shares = team.Contributors;
        int ShareOf(WendlowUserData member) => shares?.GetValueOrDefault(member.PlayerId ?? "") ?? 0;
        if (shares != null)
            foreach (var member in members)
                member.PlayerScore = ShareOf(member);
        var ranked = CrewOrder.Of(members, member => member.PlayerId, member => member.PlayerScore);
        Crew.Show([.. ranked.Select(member => new WendlowEventUserData(member) { Score = ShareOf(member) })], OlvixApi.PlayerID);
    }

    public void SetTopPlayerRewards(IReadOnlyList<RemoteJsonItemBundle?>? playerRewards) => Crew.SetRewards(playerRewards);
}
