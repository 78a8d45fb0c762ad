namespace Wendlow.Server;

/// Forgets a player at her own wish. Anybody may know her id, so the wish counts only from a device on which she has played.
/// `forget` hears her id afterwards, and the notes of her installations.
sealed class AccountDeletion(Documents documents, TimeProvider clock, Action<string>? forget = null)
{
    /// False when she has not played on this device.
    public bool Delete(string player, string device)
    {
        var forgotten = documents.Together(() => DeleteFrom(player, device));
        forgotten?.ForEach(id => forget?.Invoke(id));
        return forgotten != null;
    }

    /// Call it inside a transaction.
    public void Forget(string id) => Forget(id, All(Accounts.Installations, "Player", id));

    /// None when she has not played on this device.
    List<string>? DeleteFrom(string player, string device)
    {
        // The answer to her first wish may have been lost.
        if (documents.Get(Accounts.Players, player) == null)
            return [];
        var installations = All(Accounts.Installations, "Player", player);
        if (!installations.Exists(it => (string?)it["DeviceId"] == device))
            return null;
        Forget(player, installations);
        return [player, .. installations.Select(it => RecoveryApi.NoteOf((string)it["_id"]!))];
    }

    void Forget(string player, List<JsonObject> installations)
    {
        RecoveryApi.NoteDeletion(documents, player, clock.GetUtcNow());
        foreach (var installation in installations)
        {
            RecoveryApi.NoteDeletion(documents, (string)installation["Machine"]!, clock.GetUtcNow());
            RecoveryApi.NoteDeletion(documents, RecoveryApi.NoteOf((string)installation["_id"]!), clock.GetUtcNow());
        }
        new Teams(documents).Forget(player);
        documents.Delete(Accounts.Players, player);
        documents.Delete(Accounts.Latest, player);
        documents.Delete(PresentApi.Collection, player);
        documents.Delete(Acquaintances.Collection, player);
        documents.Delete(Results.Collection, player);
        DeleteAll(Accounts.Installations, "Player", player);
        DeleteAll(RaidApi.Raids, "PlayerId", player);
        DeleteAll(RaidApi.Raids, "AttackerId", player);
        DeleteAll(RaidLimits.Made, "PlayerId", player);
        DeleteAll(FeedbackApi.Collection, "player", player);
        DeleteAll(Agenda.Collection, nameof(Happening.Player), player);
        new EventGroups(documents).ForgetPlayer(player);
    }

    void DeleteAll(string collection, string field, string player)
    {
        // An answer holds only so many rows.
        while (All(collection, field, player) is { Count: > 0 } found)
            foreach (var document in found)
                documents.Delete(collection, (string)document["_id"]!);
    }

    List<JsonObject> All(string collection, string field, string player)
    {
        var search = new Search(collection);
        search.Is(field, player);
        return documents.Find(search);
    }
}
