using System.Text.Json.Serialization;

namespace Wendlow.Server;

/// Keeps the dice that mates have sent until they are collected. Change it inside a transaction.
sealed class Gifts(Documents documents, Teams teams, Chat chat)
{
    public const string Collection = "life_requests";

    const int Listed = 15;

    readonly Shelf<Gift> _gifts = new(documents, Collection);

    public event Action<Team, Gift>? Sent;

    public static void Forget(Documents documents, string player)
    {
        var gifts = new Shelf<Gift>(documents, Collection);
        gifts.DeleteAll("player_id", player);
        gifts.DeleteAll(nameof(Gift.SenderId), player);
    }

    public Gift? Get(string id) => _gifts.Get(id);

    public void Delete(string id) => _gifts.Delete(id);

    /// The oldest first.
    public List<Gift> WaitingFor(string player)
    {
        var search = new Search(Collection) { Limit = Listed };
        search.Is("player_id", player);
        search.SortBy(nameof(Gift.Created), descending: false);
        return _gifts.Find(search);
    }

    /// None unless the receiver is a mate with an open request for which the sender has sent nothing yet. Enters the sender in that request.
    public Gift? Send(string sender, string receiver, DateTimeOffset now)
    {
        if (teams.Of(sender) is not { } team || !team.Players.Contains(sender) || !team.Players.Contains(receiver))
            return null;
        var open = chat.Page(team.Id, now).FindAll(it => it.Kind == ChatKind.Request && it.PlayerId == receiver && !it.Givers.Contains(sender));
        // The chat answers the request before it sends. A gift without an answer, such as the developer menu sends, is put to the next open request.
        var answered = open.Find(it => it.Collectables.Contains(sender));
        if ((answered ?? open.Find(it => chat.Answer(it, sender, now))) is not { } request)
            return null;
        if (answered == null)
            request.Presumed.Add(sender);
        request.Givers.Add(sender);
        chat.Save(request);
        var gift = new Gift(Accounts.NewId(), receiver, sender, ChatPlayer.Of(documents, sender), now.ToUnixTimeMilliseconds());
        _gifts.Put(gift.Id, gift);
        Sent?.Invoke(team, gift);
        return gift;
    }

    /// Enters her in this request. If her gift came first and was put to another one of the same mate, it moves over: one gift is one answer.
    public bool Answer(ChatMessage request, string sender, DateTimeOffset now)
    {
        if (request.Presumed.Remove(sender))
            chat.Save(request);
        if (!chat.Answer(request, sender, now))
            return false;
        if (chat.Page(request.TeamId, now).Find(it => it.PlayerId == request.PlayerId && it.Presumed.Contains(sender)) is not { } other)
            return true;
        other.Presumed.Remove(sender);
        other.Givers.Remove(sender);
        other.Collectables.Remove(sender);
        chat.Save(other);
        request.Givers.Add(sender);
        chat.Save(request);
        return true;
    }
}

sealed record Gift(
    [property: JsonPropertyName("_id")] string Id, [property: JsonPropertyName("player_id")] string ReceiverId, string SenderId, ChatPlayer Sender,
        long Created);
