namespace Wendlow.Server;

/// Where a game begins: who is playing, what time it is, and the player's document.
sealed class PlayerApi(Documents documents, Accounts accounts, MembershipApi members, TimeProvider clock)
{
    /// Installations on a guest's machine. The host's own has no limit.
    const int MostOfAGuest = 100;

    /// In bytes. A whole journey takes three quarters of the first.
    const int Suspicious = 32 << 10, LargestOfAGuest = 4 << 20;

    /// In bytes. What a game says at its start goes back as it came, and is remembered for a while.
    const int LargestStart = 8 << 10;

    /// Raised with the name of the machine, inside the transaction.
    public event Action<string>? Installed;

    /// Raised with the player and her whole document, inside the transaction.
    public event Action<string, JsonObject>? Saved;

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST startup"] = new(Start, Writes: true, Check: call => Limits.AtMost(LargestStart, Json.Write(call.Document).Length, "bytes in a start")),
        ["GET time"] = new(_ => new(new { TimeUtc = clock.GetUtcNow().ToUnixTimeSeconds() })),
        ["GET player-data"] = new(call => new(WithTeam(accounts.Own(call, call.Key), call.Key))),
        ["POST player-data"] = new(call => members.ClearsTeam(call) ? new(null) : Save(call), Writes: true, Check: call => SaveCheck.Apply(call.Document)),
    };

    /// An unknown installation gets a new player, also on a known device: that is how a deleted account begins anew.
    Reply Start(Call call)
    {
        var info = call.Document;
        var installation = accounts.Installation(call);
        if (installation == null)
            Admit(call.Machine);
        var id = installation == null ? Accounts.NewId() : call.Key;
        var player = (string?)installation?["Player"];
        if (player == null || documents.Get(Accounts.Players, player) == null)
        {
            player = NewPlayer();
            // Who names an installation has played before.
            var wasDeleted = documents.Get(RecoveryApi.Deletions, RecoveryApi.NoteOf(call.Key)) != null;
            if (call.Key != "" && !wasDeleted)
                RecoveryApi.NoteLoss(documents, player, copied: null);
        }
        accounts.Install(id, call.Machine, player, call.Text("DeviceId") ?? "");
        info["PlayerKey"] = player;
        return new(info, id);
    }

    void Admit(string machine)
    {
        if (machine != Settings.ThisMachine)
            Limits.AtMost(MostOfAGuest, accounts.CountNew(machine), "installations of a guest");
        Installed?.Invoke(machine);
    }

    string NewPlayer()
    {
        var id = Accounts.NewId();
        documents.Put(Accounts.Players, id, new() { ["useDevMode"] = false });
        return id;
    }

    /// The world may have gone back to a copy from before she began, or to nothing. Then only the game that stands open has her journey.
    /// Anybody may know her id, so nobody else may come back in her name while the world still knows a game of hers, nor after she was deleted.
    /// Simulated players have no game, and a team's id stands for the team in its events.
    bool IsNewerThanTheWorld(Call call, string installation)
    {
        if (!Accounts.IsId(call.Key) || !Accounts.IsId(installation))
            return false;
        if (new[] { RecoveryApi.Deletions, Person.Collection, Teams.Collection }.Any(it => documents.Get(it, call.Key) != null))
            return false;
        var hers = new Search(Accounts.Installations);
        hers.Is("Player", call.Key);
        return documents.Get(Accounts.Installations, installation) is { } known
            ? ((string?)known["Player"], (string?)known["Machine"]) == (call.Key, call.Machine)
            : documents.Count(hers) == 0;
    }

    JsonObject? Welcome(Call call, string? installation, string? device)
    {
        if (installation == null || !IsNewerThanTheWorld(call, installation))
            return null;
        Admit(call.Machine);
        accounts.Install(installation, call.Machine, call.Key, device ?? "");
        return [];
    }

    /// Members that are not sent stay as they are.
    Reply Save(Call call)
    {
        var changes = call.Document;
        var (installation, device) = (call.Text("Installation"), call.Text("DeviceId"));
        changes.Remove("Installation");
        changes.Remove("DeviceId");
        var document = accounts.Own(call, call.Key, missing: () => Welcome(call, installation, device));
        if (!accounts.HasJourney(call, installation))
            throw new Refusal(Refused.PlayedElsewhere, "the journey goes on in another game");
        foreach (var field in SignInApi.Ids)
            if ((string?)changes[field] is { Length: > 0 } id && SignInApi.IsTaken(documents, field, id, call.Key))
                changes.Remove(field);
        if (changes.ContainsKey("TeamId"))
            WithTeam(changes, call.Key);
        // A JSON node has one parent, so it leaves the request first.
        var sent = changes.ToArray();
        changes.Clear();
        foreach (var (name, value) in sent)
            document[name] = value;
        var size = Json.Write(document).Length;
        Limits.AtMost(Limits.LargestCall, size, "bytes in a document");
        if (size > Suspicious && call.Machine != Settings.ThisMachine)
            Limits.AtMost(LargestOfAGuest, size + accounts.SizeOf(call.Machine, except: call.Key), "bytes in all documents of a guest");
        documents.Put(Accounts.Players, call.Key, document);
        RecoveryApi.NoteSave(documents, call.Key);
        Saved?.Invoke(call.Key, document);
        return new(null);
    }

    /// A game that has missed the answer, or a document from an older copy, knows of no team, and would leave her without any.
    JsonObject WithTeam(JsonObject document, string player)
    {
        if (document["TeamId"] == null && new Teams(documents).MembershipOf(player).Team is { } team)
            document["TeamId"] = team;
        return document;
    }
}
