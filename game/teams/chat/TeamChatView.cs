namespace Wendlow;

/// The messages of a team with the newest at the bottom, and below them the place to write and to ask for dice.
public sealed class TeamChatView : View
{
    const int LongestMessage = 150;

    readonly Column _contentTransform = new(Gaps.S) { Justify = Align.End, Padding = new(32, Gaps.S, 32, Gaps.M) };
    readonly ScrollView _scroll = new() { Grow = 1 };
    readonly AskForDiceButton _requestButton = new();
    readonly LoadingIcon _loadingIcon = new();
    readonly BoolStateChanger _canSubmitStateChanger;
    readonly Card _empty = new() { Anchor = Anchor.Center, Active = false };
    readonly NoConnectionCard _noConnection = new() { Anchor = Anchor.Center, Width = Sizes.Popup };
    bool _followsNewest = true, _keepsKeys;

    public TeamChatView(ItemVisualsHandle rewardVisuals)
    {
        _scroll.Content = _contentTransform;
        Messages = new(_contentTransform) { ItemTypes = ChatTemplates.All(rewardVisuals) };
        _canSubmitStateChanger = new(new SetButtonInteractable(SubmitButton, false, true) { Duration = 0 });
        _canSubmitStateChanger.SetState(false);
        _empty.Add(new Emptiness(Picture.Shipped("speech-balloon"), Terms.Get("Chat/Empty"), Terms.Get("Chat/EmptyHint")));
        var foot = new Foot { Children = [_requestButton, Input, SubmitButton] };
        Children = [new Column { MaxWidth = 1700, Children = [_scroll, foot] }, _empty, _noConnection, _loadingIcon, TooltipTransform, ContextMenu];

        Input.Changed += _ => FollowInput();
        Input.Full += () => Input.Explain(Terms.Format("Chat/Full", LongestMessage));
        Input.Submitted += _ =>
        {
            _keepsKeys = true;
            SubmitButton.Press();
        };
        Input.Left += _ => KeepKeys();
    }

    public ClickableMultiTypeItemViewPool<ChatItemView, TeamChatMessage> Messages { get; }
    public Field Input { get; } = new(Terms.Get("Chat/Write")) { Grow = 1, Height = 104, MaxLength = LongestMessage };
    public Button SubmitButton { get; } = new MarkButton(Mark.On) { Size = new(104), Tone = Hues.Go };
    public Button RequestButton => _requestButton;
    public ContextMenu ContextMenu { get; } = new();
    public Node2D TooltipTransform { get; } = new() { Anchor = Anchor.Bottom, Offset = new(0, 220), Size = Vector2.Zero };

    bool AtTheEnd => _scroll.Window.Bottom >= _contentTransform.Area.Height - Gaps.L;

    public void Init(IItemFactory requestCostItem, Economy economy)
    {
        _requestButton.Price.Init(economy, requestCostItem);
        _requestButton.Price.Init(requestCostItem.Create(0));
    }

    public void ClearMessages()
    {
        Messages.HardClear();
        _empty.Active = _noConnection.Active = false;
        FollowNewest();
    }

    /// What has come before stays.
    public void ShowNoAnswer() => _noConnection.Active = !_empty.Active && Messages.GetItemViews().Count == 0;

    public void SetLoading(bool loading) => _loadingIcon.SetLoading(loading);

    public void SetCanSubmit(bool canSubmit) => _canSubmitStateChanger.SetStateAnimated(canSubmit, this);

    /// The next update scrolls down, also when she is reading further up.
    public void FollowNewest() => _followsNewest = true;

    /// Takes out what has been sent. She may have typed on while it was on its way.
    public void TakeFromInput(string sent)
    {
        if (Input.Text.StartsWith(sent, StringComparison.Ordinal))
            Input.Text = Input.Text[sent.Length..];
        FollowInput();
    }

    /// Messages keep their views, which show what has changed in them; those that are gone lose theirs.
    public void UpdateMessages(IEnumerable<TeamChatMessage> chatMessages, WendlowTeamData teamData)
    {
        var follows = _followsNewest || AtTheEnd;
        // Turned round as a whole, since the service has put the newest first within a second, too.
        var oldestFirst = chatMessages.OrderByDescending(message => message.Created).Reverse().DistinctBy(message => message.Id).ToList();
        foreach (var gone in Messages.GetItemViews().ExceptBy(oldestFirst.Select(message => message.Id), view => view.GetItem()!.Id).ToArray())
            Messages.GiveBack(gone, hard: true);

        var shown = Messages.GetItemViews().ToLookup(view => view.GetItem()!.Id);
        var place = 0;
        foreach (var message in oldestFirst)
        {
            var view = shown[message.Id].FirstOrDefault();
            view?.Init(message);
            view ??= Messages.GetNewItemView(message);
            view?.Init(teamData);
            view?.MoveToIndex(place++);
        }
        _empty.Active = place == 0;
        _noConnection.Active = false;
        _contentTransform.LayoutNow();
        if (follows)
            _scroll.Position = Vector2.Zero;
        _followsNewest = false;
    }

    protected override void FitWindow()
    {
        if (!AtTheEnd)
            return;
        LayoutNow();
        _scroll.Position = Vector2.Zero;
    }

    void FollowInput() => SetCanSubmit(TeamChatViewController.InputValid(Input.Text.Trim()));

    /// After Enter she goes on typing.
    void KeepKeys()
    {
        if (_keepsKeys)
            Input.Focus();
        _keepsKeys = false;
    }

    /// Its paper goes on behind the tab bar.
    sealed class Foot : Row
    {
        public Foot() : base(Gaps.S) => Padding = new(32, 20, 32, Gaps.L + Gaps.XS);

        protected override void Draw(SKCanvas canvas) => canvas.Box(Area with { Bottom = Area.Bottom + Sizes.TabBar }, Radii.Card, Hues.Paper);
    }
}
