namespace Wendlow;

/// A line about the team itself: who came, who went, who has a say now.
public sealed class ChatSystemMessageItemView : ChatItemView
{
    public ChatSystemMessageItemView(string typeName) : base(typeName)
    {
        Text = new() { Style = Fonts.Small.In(SKColors.White), Align = Align.Center, Wrap = true };
        Children = [new Column { Align = Align.Center, Children = [new Strip { Padding = new(Gaps.M, Gaps.XS), Children = [Text] }] }];
    }

    protected override string TextOf(TeamChatMessage item) =>
        TermOf(item.MessageType) is { } term ? Terms.Format(term, item.Player?.Name ?? "", item.Message ?? "") : "";

    static string? TermOf(TeamChatMessageType type) => type switch
    {
        TeamChatMessageType.LeftTeam => "Chat/Left",
        TeamChatMessageType.JoinedTeam => "Chat/Joined",
        TeamChatMessageType.JoinRequestDeclined => "Chat/JoinDecline",
        TeamChatMessageType.JoinRequestAccepted => "Chat/JoinAccept",
        TeamChatMessageType.Kicked => "Chat/Kicked",
        TeamChatMessageType.Promoted => "Chat/Promoted",
        TeamChatMessageType.Demoted => "Chat/Demoted",
        _ => null,
    };

    sealed class Strip : Column
    {
        protected override void Draw(SKCanvas canvas) => canvas.Box(Area, Gaps.M, Hues.Night.Fade(0.55f));
    }
}
