/*
 * Builds the popup of a chest that is being filled, with one page for joining and one for the
 * standings. The constructor makes the nodes once and holds no rules about the event. The
 * controller sends the state in through `JoinPopupStateSwitcher`, `ShowMembers` and `ShowChest`,
 * and listens to the buttons that are exposed here. On the second page the left chest stands for
 * the tier reached and the right one for the next, with the marks, the bar and the current rewards
 * between them.
 */
namespace Wendlow;

/// The way into the team's chest, and how full it is.
public sealed class TeamChestEventView : GameEventPopupBaseView
{
    const float Unreached = 0.35f;

    readonly NoTeamPanel _noTeam = new();
    readonly TeamHeading _heading = new();
    readonly TierMarks _marks;
    readonly Bar _members = new() { Height = 52 }, _total = new() { Height = 52 };

    readonly InfoPanel _infoPanel = new(
        (Picture.Shipped("chequered-flag"), "TeamChest/HowToScore"),
        (Picture.Shipped("art:trunk-gold-open"), "TeamChest/HowToFill"),
        (Icons.Gift, "TeamChest/HowToWin"));

    public TeamChestEventView(IReadOnlyList<TierItem> tiers, ItemVisualsHandle rewardVisuals) : base(() => new TeamChestPlayerView(rewardVisuals))
    {
        JoinButton = new PushButton(Terms.Get("TeamChest/Join"));
        JoinTimerText = new();
        TimerText = new();
        // Both bars get their value through these setters, while their texts are set directly.
        SetTeamMembersProgress = new ImageFillSetProgress(share => _members.Value = share);
        SetTeamTotalProgress = new ImageFillSetProgress(share => _total.Value = share);
        var tooFew = new Column(Gaps.M) { Active = false, Children = [Line("TeamChest/TooFew", Fonts.Label), _members, InviteFriendsButton] };
        // The join button starts hidden, as `tooFew` does, so that neither shows before the
        // controller has set a state.
        JoinButton.Active = false;
        // The flags go by the state's position: no team, too few members, ready to join. Each row
        // has its single true in a different place, so no two of the three show together, and the
        // last two positions hide them all. A change to the order of the states must be made here
        // too.
        JoinPopupStateSwitcher = new(
            new SetEnabledStateSwitcher(_noTeam, true, false, false, false),
            new SetEnabledStateSwitcher(tooFew, false, true, false, false),
            new SetEnabledStateSwitcher(JoinButton, false, false, true, false));

        _marks = new(tiers);
        _heading.AddFigure(Icons.Team, TeamMemberCount);
        _total.Add(ProgressText);
        // With a fixed height the row keeps its place when there are no current rewards, as before
        // the first tier.
        var rewards = new Row(Gaps.S) { Justify = Align.Center, Height = Sizes.InlineIcon };
        CurrentRewards = new(rewards, () => ItemTemplates.SmallReward(rewardVisuals));
        // Both buttons must exist before `chests` is built, because its list of children takes
        // what the properties hold at that moment.
        CurrentRewardButton = Chest(RewardImage);
        NextRewardButton = Chest(NextRewardImage);
        var way = new Column(Gaps.S) { Grow = 1, Children = [_marks, _total, rewards] };
        var chests = new Row(Gaps.S) { Children = [CurrentRewardButton, way, NextRewardButton] };
        Standings.Height = 5.6f * (Sizes.Row + Gaps.XS);

        Popup = EventPopup(Terms.Get("TeamChest/Title"),
            joinPage: [Poster(), Countdown(JoinTimerText), Line("TeamChest/Invitation", Fonts.Body), _noTeam, tooFew, JoinButton],
            leaderboardPage: [_heading, chests, Countdown(TimerText), Standings, Line("TeamChest/Hint", Fonts.Small)]);
        // The toast hangs on the popup's card and not on a page, so `Popup` has to be set first.
        EconomyItemToast = Popup.Card.Add(new EconomyItemToast(rewardVisuals) { Free = true });
        AddRules(_infoPanel);
    }

    public StateChanger<TeamEventJoinPopupState> JoinPopupStateSwitcher { get; }
    public Button CreateTeamButton => _noTeam.CreateButton;
    public Button JoinTeamButton => _noTeam.FindButton;
    public PushButton InviteFriendsButton { get; } = new(Terms.Get("TeamEvents/Invite"), Hues.Info);
    public Label TeamMemberCount { get; } = new() { Style = Fonts.Number };

    public ISetProgress SetTeamMembersProgress { get; }
    public ISetProgress SetTeamTotalProgress { get; }
    public Image RewardImage { get; } = new() { Fit = Fit.Inside, DieCut = true, Solid = false };
    public Image NextRewardImage { get; } = new() { Fit = Fit.Inside, DieCut = true, Solid = false };
    public EconomyItemQuantityViewPool CurrentRewards { get; }
    public Label ProgressText { get; } = new() { Style = Fonts.Label.At(34).In(SKColors.White, Hues.Ink), Align = Align.Center };
    public Image TeamBadge => _heading.Badge;
    public Label TeamName => _heading.TeamName;
    public EconomyItemToast EconomyItemToast { get; }
    public Button CurrentRewardButton { get; }
    public Button NextRewardButton { get; }

    public void ShowInfo() => _infoPanel.Show();

    public void HideInfo() => _infoPanel.Hide();

    public void ShowMembers(int members, int needed)
    {
        // The cast prevents whole-number division, and a need of zero counts as one. Seven members
        // where five are needed give 1.4, which is cut to a full bar, while the text still says
        // 7/5.
        SetTeamMembersProgress.SetProgress(Math.Min(1, (float)members / Math.Max(1, needed)));
        _members.Text = $"{members}/{needed}";
    }

    public void ShowChest(ChestStanding standing, IReadOnlyList<IEconomyItem> rewards, WendlowTeamData? team, int joined)
    {
        _marks.Show(standing.Reached);
        // The bar measures the way from the last goal, but the text counts from zero. With 100
        // points between the goals 60 and 150 the bar stands at 40/90, about 0.44, and the text
        // reads 100/150. Past the last goal the bar stays full while the total goes on rising.
        SetTeamTotalProgress.SetProgress(standing.Progress);
        TeamMemberCount.Text = $"{joined}/{team?.Players?.Count ?? 0}";
        RewardImage.Picture = standing.Shown.TierVisualConfigs[0].Icon;
        // Before the first goal `Shown` falls back to the first tier, so its open chest is drawn
        // faint to tell that it is not yet won.
        RewardImage.Alpha = standing.Reached > 0 ? 1 : Unreached;
        NextRewardImage.Picture = standing.Next.TierVisualConfigs[1].Icon;
        CurrentRewards.Init(rewards, initDirectly: true);
        ProgressText.Text = $"{standing.Total}/{standing.Next.TierGoal}";
        _heading.Show(team);
    }

    protected override void FitWindow() => CurrentRewardButton.Size = NextRewardButton.Size = new(Canvas.Wide ? 170 : 200);

    static Label Line(string term, TextStyle style) => new() { Text = Terms.Get(term), Style = style, Align = Align.Center, Wrap = true };

    static VistrelButton Chest(Image picture) => new() { OnClickTriggerEffect = PlayAudioTriggerEffect.Click, Children = [picture] };

    static EventScenery Poster()
    {
        var scenery = new EventScenery(Hues.Go.Pale(0.35f), groundHeight: 110) { Height = 420, Sky = Hues.Gold.Pale(0.65f) };
        scenery.Put("art:trunk-bronze", 0.17f, 40, 210);
        scenery.Put("art:trunk-silver", 0.83f, 40, 230);
        scenery.Put("art:trunk-gold-open", 0.5f, 24, 350);
        scenery.Put("star", 0.26f, 280, 84);
        scenery.Put("star", 0.75f, 300, 66);
        return scenery;
    }
}
