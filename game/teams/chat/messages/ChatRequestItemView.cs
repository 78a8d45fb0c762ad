namespace Wendlow;

/// Somebody asks for dice, and so many mates have sent one. The player's own request leads to her gifts.
public sealed class ChatRequestItemView : ChatMessageItemView
{
    readonly Bar _gauge = new() { Height = 44, Tone = Hues.Go };
    readonly PushButton _help = new() { Size = new(270, 104), Keyless = true };

    /// On the left, since the time stands over the right corner.
    readonly WendlowNotificationItem _waiting = new() { Anchor = Anchor.TopLeft, Pivot = new(0.4f, 0.6f) };
    readonly BoolStateChanger _canHelpStateChanger;

    public ChatRequestItemView(bool mine) : base(mine ? "MyRequest" : "Request")
    {
        _canHelpStateChanger = new(new SetButtonInteractable(_help, false, true));
        Button = mine ? new PushButton(Terms.Get("Chat/Gifts"), Hues.Info) { Size = _help.Size } : _help;
        Button.Add(_waiting);
        var plea = new Column(Gaps.XS) { Grow = 1, Children = [new Label { Text = Terms.Get("Chat/OutOfDice"), Style = Fonts.Label }, _gauge] };
        var bubble = Bubble(new Row(Gaps.M) { Children = [new Image(Icons.Dice) { Size = new(112), DieCut = true }, plea, Button] }, mine);
        Add(Beside(bubble, mine, wide: true)).Padding = new(mine ? FaceRoom : 0, 0, 0, 0);
    }

    public int MaxHelp { get; init; } = 5;

    public bool CanHelp => GetItem() is { MyMessage: false } request && request.ContributedCount < MaxHelp && !HasHelped;

    bool HasHelped => GetItem() is { } request && TeamCalls.NamesHer(request);

    /// Only on her own request, whose button leads to the gifts.
    public void ShowGifts(int count) => _waiting.SetNotification($"{count}", count > 0 && GetItem()?.MyMessage == true);

    public override void Init(TeamChatMessage item)
    {
        base.Init(item);
        _gauge.Text = $"{Math.Min(item.ContributedCount, MaxHelp)}/{MaxHelp}";
        _gauge.Value = (float)item.ContributedCount / MaxHelp;
        _canHelpStateChanger.SetState(CanHelp);
        _help.Text = Terms.Get(HasHelped ? "Chat/Helped" : "Chat/Help");
    }
}
