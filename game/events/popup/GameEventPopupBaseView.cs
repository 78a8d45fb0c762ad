namespace Wendlow;

/// The popup of an event or of its result: a page that invites, and one with the standings. An event sets `Popup = EventPopup(…)` in its constructor.
public class GameEventPopupBaseView : DOTweenViewPopupAnimation
{
    protected const float LeftShare = 0.44f;

    readonly Column _joinPage = new(), _leaderboardPage = new();
    InfoPanel? _rules;

    protected GameEventPopupBaseView(Func<GameEventListItemView> row)
    {
        Standings = new(row);
        // A page that lingered would stand above the next one, on a card higher than the window.
        PopupType = new(
            new SetEnabledStateSwitcher(_joinPage, false, true, false) { Duration = 0 },
            new SetEnabledStateSwitcher(_leaderboardPage, false, false, true) { Duration = 0 });
    }

    public StandingsList Standings { get; }
    public ClickableItemViewPool<GameEventListItemView> PlayerItemViewPool => Standings.Pool;
    public Node2D PlayersContentTransform => Standings;
    public LoadingIcon FetchPlayersLoadingIcon => Standings.LoadingIcon;

    /// A result has none.
    public Button? JoinButton { get; protected init; }

    public LoadingIcon JoinLoadingIcon { get; } = new();
    public List<Button> CloseButtons { get; } = [];
    public StateChanger<EventPopupType> PopupType { get; }
    public TimerText? JoinTimerText { get; protected init; }
    public TimerText? TimerText { get; protected init; }
    public ProfilePopupViewController? ProfilePopupViewController { get; set; } = WendlowManager.ProfilePopupViewController;
    public Func<Node2D>? PromotionMarkerTemplate { get; protected init; }
    public Func<Node2D>? RelegationMarkerTemplate { get; protected init; }

    public void SetPopupView(EventPopupType popupType, bool animated)
    {
        if (animated)
            PopupType.SetStateAnimated(popupType, this);
        else
            PopupType.SetState(popupType);
    }

    /// Says whether they lay over the card.
    public bool PutRulesAway()
    {
        var wereShown = _rules is { Active: true };
        _rules?.Hide();
        return wereShown;
    }

    /// What she has won, or a word of comfort. Without `rewards` neither, as long as it is not known how the event has ended.
    protected static void ShowOutcome(IReadOnlyList<IEconomyItem>? rewards, EconomyItemQuantityViewPool pool, Node2D won, Node2D missed, PushButton leave)
    {
        pool.Init(rewards ?? []);
        won.Active = rewards is { Count: > 0 };
        missed.Active = rewards is { Count: 0 };
        leave.Text = Terms.Get(won.Active ? "Events/Collect" : "Continue");
    }

    protected static Node2D Countdown(TimerText timerText) => new Row(Gaps.XS)
    {
        Justify = Align.Center,
        Children = [new Image(Icons.Time) { Size = new(60), DieCut = true }, new Chip(timerText) { Tone = Hues.Night, Width = 220 }],
    };

    /// The card with what stands on each of its pages, one below the other.
    /// In a wide window the invitation's picture stands beside its words, and the standings, or what `right` names, beside all else.
    protected Popup EventPopup(string title, IReadOnlyList<Node> joinPage, IReadOnlyList<Node> leaderboardPage,
        IReadOnlyList<Node>? right = null, float leftShare = LeftShare)
    {
        _joinPage.Add(Beside([.. joinPage.Skip(1)], joinPage));
        _leaderboardPage.Add(Beside(right ?? [Standings], leaderboardPage, leftShare));
        var popup = new Popup(title) { Broad = Sizes.BroadPopup, Ribbon = { Tone = Hues.Event }, Children = [_joinPage, _leaderboardPage] };
        popup.Card.Add(JoinLoadingIcon);
        CloseButtons.Add(popup.Close);
        return popup;
    }

    /// A page of which some parts stand at the right in a wide window.
    protected static Column Beside(IReadOnlyList<Node> right, IReadOnlyList<Node> parts, float leftShare = LeftShare) => parts.Any(right.Contains)
        ? new Sides(Gaps.M, leftShare) { Justify = Align.Center, Right = right, Children = parts }
        : new Column(Gaps.M) { Children = parts };

    /// Over the standings there is room for the first picture, and beside them for the second.
    protected sealed class Banner : Column
    {
        readonly Node2D _above, _beside;

        public Banner(Node2D above, Node2D beside) => Children = [_above = above, _beside = beside];

        protected override void FitWindow()
        {
            _above.Active = !Canvas.Wide;
            _beside.Active = Canvas.Wide;
        }
    }

    /// Below the ribbon and the cross, which stay in sight.
    protected void AddRules(InfoPanel rules)
    {
        _rules = Popup.Card.Add(rules, at: 1);
        AddInfoButton().Clicked += rules.Show;
    }

    protected VistrelButton AddInfoButton() =>
        Popup.Card.Add(new MarkButton(Mark.Help) { Anchor = Anchor.TopLeft, Pivot = new(0.5f), Offset = new(28, -24) });
}
