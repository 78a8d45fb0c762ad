using static Wendlow.TeamCalls;

namespace Wendlow;

/// The chat of the player's team. This file keeps it fresh while it is shown; the others hold what she can do in it.
public sealed partial class TeamChatViewController : FragmentController<TeamChatView>
{
    const int ShownMessages = 100;

    WendlowTeamData? _teamData;
    List<TeamChatMessage>? _teamChatMessages;
    List<WendlowUserData>? _teamMembers;
    List<ReceivedItem>? _gifts;
    Economy _economy = null!;
    CancellationTokenSource? _chatUpdate, _pause;

    /// The newest line for which the team was fetched.
    string? _newest;

    /// Counts what she has changed in the chat: a list that was asked for before would take that back.
    int _changes;

    /// Raised after each look at the chat. It has a listener only while the screen waits for what comes next.
    event Action<List<TeamChatMessage>?>? OnChatUpdated;

    /// Seconds between two looks at the chat.
    public float RefreshTime { get; set; } = 10;

    /// The chat holds a message that the player has not seen.
    public bool PendingMessage { get; set; }

    public void Init(Economy economy) => _economy = economy;

    public void Init(WendlowTeamData teamData) => _teamData = teamData;

    public override void InitView(TeamChatView view) => view.Init(RequestItemConfig, _economy);

    public override async Task Activate(CancellationToken token)
    {
        View.ContextMenu.Reset();
        PendingMessage = false;
        View.Active = true;
        View.SetLoading(true);
        View.Init(RequestItemConfig, _economy);
        StopUpdates();
        var shown = (_chatUpdate = CancellationTokenSource.CreateLinkedTokenSource(token)).Token;
        await Guard.Await("The team's members could not be fetched.", async () => _teamMembers = await Teams.GetPlayers(_teamData?.Players).WaitAsync(token));
        if (shown.IsCancellationRequested)
            return;
        UpdateChatTask(shown, () => View.SetLoading(false)).Forget();
        ShowMessages(_teamChatMessages);
    }

    public override Task Deactivate(CancellationToken token)
    {
        _teamChatMessages = null;
        StopUpdates();
        if (!View.IsAlive())
            return Task.CompletedTask;
        View.ClearMessages();
        return View.Hide(token);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        ShowGifts();
        actions.Add<List<TeamChatMessage>?>(WaitForChatUpdate, messages =>
        {
            if (messages == null)
                View.ShowNoAnswer();
            ShowMessages(messages);
        });
        actions.Add(new FlowAction(View.RequestButton.OnClickAsync, RequestDice));
        actions.Add(new FlowAction(View.SubmitButton.OnClickAsync, Send));
        actions.Add<ChatItemView>(View.Messages.OnItemClickedAsync, item => Tap(stack, item, token));
        actions.Add<ContextMenuItemView>(View.ContextMenu.Buttons.OnItemClickedAsync, entry => Choose(stack, entry.GetItem()));
        actions.AddDevButton("Test chat message", () => Post(new() { MessageType = TeamChatMessageType.Message, Message = "Test message" }));
    }

    /// Returns none when the chat could not be read.
    public Task<List<TeamChatMessage>?> WaitForChatUpdate(CancellationToken token) =>
        Tasks.Next<List<TeamChatMessage>?>(listener => OnChatUpdated += listener, listener => OnChatUpdated -= listener, token);

    /// Holds still while nobody listens, such as under a popup. A look that fails changes nothing, and the next one comes all the same.
    public async Task UpdateChatTask(CancellationToken token, Action? initialLoad)
    {
        while (!token.IsCancellationRequested && !IsClosing)
        {
            var changes = _changes;
            var messages = await Fetch(token);
            await Game.Until(() => OnChatUpdated != null || IsClosing, token);
            if (changes != _changes)
                continue;
            OnChatUpdated?.Invoke(messages);
            initialLoad?.Invoke();
            initialLoad = null;
            using var pause = _pause = CancellationTokenSource.CreateLinkedTokenSource(token);
            await Game.Seconds(RefreshTime, pause.Token).Quiet();
            if (_pause == pause)
                _pause = null;
        }
    }

    async Task<List<TeamChatMessage>?> Fetch(CancellationToken token)
    {
        List<TeamChatMessage>? messages = null;
        await Guard.Await("The team's chat could not be read.", async () =>
        {
            messages = await GetMessages(ShownMessages).WaitAsync(token);
            var asked = messages?.Exists(it => it is { MessageType: TeamChatMessageType.Request, MyMessage: true }) == true;
            _gifts = asked ? await GetGifts().WaitAsync(token) : null;
            var newest = messages?.FirstOrDefault()?.Id;
            // A refusal is how she learns that she was thrown out.
            if (messages != null && newest == _newest)
                return;
            // Whoever wrote it may have joined just now, or have a new name.
            await Teams.RefreshMyTeam().WaitAsync(token);
            _teamData = Teams.MyTeam ?? _teamData;
            _teamMembers = await Teams.GetPlayers(_teamData?.Players).WaitAsync(token) ?? _teamMembers;
            _newest = newest;
        });
        return messages;
    }

    /// Members are shown under the names that they have now, and a request stays open to her until her gift has arrived.
    void ShowMessages(List<TeamChatMessage>? messages)
    {
        if (messages == null || _teamData == null)
            return;
        _teamChatMessages = messages;
        foreach (var message in messages)
        {
            if (_teamMembers?.Find(member => member.PlayerId == message.SenderId) is { } sender)
                message.Player?.Name = sender.Username;
            if (_owedGifts.Contains(message.Id))
                message.ContributedIds?.Remove(OlvixApi.PlayerID);
        }
        View.UpdateMessages(messages, _teamData);
        ShowGifts();
    }

    /// Those that she has just taken no longer count.
    void ShowGifts()
    {
        var waiting = _gifts?.Count(gift => !TakenGifts.Contains(gift.Id)) ?? 0;
        foreach (var request in View.Messages.GetItemViews().OfType<ChatRequestItemView>())
            request.ShowGifts(waiting);
    }

    void RefreshNow()
    {
        _changes++;
        _pause?.Cancel();
    }

    void StopUpdates()
    {
        _chatUpdate?.Cancel();
        _chatUpdate?.Dispose();
        _chatUpdate = null;
    }
}
