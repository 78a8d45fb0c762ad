/*
 * Scrolls a TeamChatView full of invented messages, with two sealed classes that differ only in
 * their number, so that the costs can be compared. Build finds the scroll view inside the chat and
 * keeps it in _list, which Before moves, so Build has to run first.
 */
using LiveOps;
using Wendlow;
using Wendlow.Content;

namespace Bench.Measurements;

/// Every message of a chat has a view, but only those in sight may cost anything.
abstract class ChatScrolled(int messages) : FrameMeasurement
{
    ScrollView _list = null!;

    public override string Name => $"chat of {messages} scrolled";

    protected override Node2D Build()
    {
        var assets = new Assets();
        Gallery.Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        var chat = new TeamChatView(assets.Items.ContentVisuals);
        // The remainders vary the content in a fixed way: of 20 messages, 0, 9 and 18 are
        // requests.
        chat.UpdateMessages(Enumerable.Range(0, messages).Select(i => new TeamChatMessage
        {
            Id = $"{i}",
            SenderId = "mate",
            Player = new() { Name = $"Traveller {i % 7}", Avatar = $"{i % 7};{i % 5}" },
            MessageType = i % 9 == 0 ? TeamChatMessageType.Request : TeamChatMessageType.Message,
            Message = "Is the flag game tonight or tomorrow? I want to practise first.",
        }), new());
        _list = chat.Find<ScrollView>()!;
        return new Node2D { Children = [new Table(), chat] };
    }

    /// <summary>
    /// Goes back and forth without a jump: frame 0 gives 1500, frame 50 gives 0, frame 100 gives
    /// 1500 again.
    /// </summary>
    protected override void Before(int frame, GameLoop loop) => _list.ScrollTo(new Vector2(0, 30 * Math.Abs(frame % 100 - 50)));
}

sealed class ShortChatScrolled() : ChatScrolled(20);

sealed class FullChatScrolled() : ChatScrolled(100);
