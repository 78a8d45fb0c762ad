/*
 * Turns a shared invitation into a friend who arrives hours later. Invite checks the limits,
 * counts the friend at once and plans the arrival; Arrive, run by the agenda when that time comes,
 * adds a newcomer from the player's country and makes the two friends.
 */
using static Wendlow.Server.Seconds;

namespace Wendlow.Server;

/// Friends who start to play after a player has shared an invitation.
sealed class Invitations
{
    const int MostFriends = 12;
    const double Success = 0.6;

    readonly Documents _documents;
    readonly Settlers _settlers;
    readonly Acquaintances _acquaintances;
    readonly Agenda _agenda;
    readonly Func<string, Homeland> _homeOf;

    public Invitations(Documents documents, Settlers settlers, Acquaintances acquaintances, Agenda agenda, Func<string, Homeland> homeOf)
    {
        _documents = documents;
        _settlers = settlers;
        _acquaintances = acquaintances;
        _agenda = agenda;
        _homeOf = homeOf;
        agenda.On(Occasion.FriendArrives, Arrive, WhenOverdue.Kept);
    }

    /// Call it inside a transaction.
    public void Invite(string player)
    {
        var now = _agenda.Now;
        var luck = _agenda.LuckFor("invitation");
        // The draw comes last, and when it fails nothing is stored, so only a success starts the
        // day of waiting. A player without an acquaintance gets nobody.
        if (_acquaintances.Get(player) is not { Friends: < MostFriends } known || now - known.LastInvitation < Day || !luck.Chance(Success))
            return;
        if (_documents.Get(Accounts.Players, player)?.Text("CountryCode") is not { } country)
            return;
        // Counted when planned, so friends still on their way already weigh against the limit of
        // 12.
        _acquaintances.Put(player, known with { Friends = known.Friends + 1, LastInvitation = now });
        // A night may come between, and still it takes less than twenty hours.
        var due = Person.NextDaytime(now + luck.Between(Hour, 11 * Hour), Settlers.Zone(_homeOf(country)), luck);
        _agenda.Plan(new(due, Occasion.FriendArrives, Player: player, Detail: country));
    }

    void Arrive(Happening arrival, Luck luck)
    {
        // Her account may have gone since the invitation.
        if (_documents.Get(Accounts.Players, arrival.Player!) == null)
            return;
        _settlers.AddNewcomer(_homeOf(arrival.Detail!), luck, arrival.Due);
        PresentApi.AddFriend(_documents, arrival.Player!);
    }
}
