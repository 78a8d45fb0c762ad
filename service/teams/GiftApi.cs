/*
 * Turns game calls into steps on `Gifts`: sending stores a gift, listing shows it to its receiver,
 * and claiming deletes it, so it is collected once.
 */
namespace Wendlow.Server;

/// Sending dice to a mate, and collecting them.
sealed class GiftApi(Accounts accounts, Gifts gifts, TimeProvider clock)
{
    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST life-send"] = new(Send, Writes: true),
        ["POST life-list"] = new(List),
        ["POST life-claim"] = new(Claim, Writes: true),
    };

    sealed record Wish(string? PlayerId, string? SenderId);

    Reply Send(Call call)
    {
        var wish = call.Read<Wish>();
        accounts.Own(call, wish.SenderId ?? "");
        // Null means no shared team, or no open request that can still take this sender's gift,
        // say because five others have answered it.
        var gift = gifts.Send(wish.SenderId!, wish.PlayerId ?? "", clock.GetUtcNow()) ?? throw new Refusal(Refused.NotAllowed, "no mate waits for this gift");
        return new(new { id = gift.Id });
    }

    Reply List(Call call)
    {
        var player = DocumentQuery.Of(call).IdIn("player_id");
        accounts.Own(call, player);
        // At most 15 come; newer ones appear as these are claimed.
        return new(gifts.WaitingFor(player).ConvertAll(it => new { _id = it.Id, PlayerName = it.Sender.Name, Player = it.Sender }));
    }

    /// True only for the call that took it.
    Reply Claim(Call call)
    {
        if (gifts.Get(call.Key) is not { } gift)
            return new(false);
        // The receiver is read from the stored gift, so fetching must come first.
        accounts.Own(call, gift.ReceiverId);
        gifts.Delete(gift.Id);
        return new(true);
    }
}
