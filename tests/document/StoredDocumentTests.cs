/*
 * Starts the whole game on documents whose shape differs from the present one and checks what is
 * kept. BeginWith stores a hand-written document under the player's ID and starts the game on it;
 * Saved runs a save and reads the result back from the database, so the tests see what is really
 * stored.
 */
using System.Text.Json.Nodes;
using Tests.Startup;
using Wendlow;
using Wendlow.Server;

namespace Tests.Document;

/// Documents that this version did not write.
public sealed class StoredDocumentTests : WholeGame
{
    [Fact]
    public void The_boards_of_an_older_document_come_into_one_list()
    {
        // The single board 2 also stands in the list, with another tile. The list wins, so tile 4
        // stays and 9 is dropped, and the null entry disappears.
        BeginWith("""
            {"CurrentJourney": {"CityBoard": {"BoardId": 2, "PlayerTileIndex": 9},
                "CompletedBoards": [{"BoardId": 1}, null, {"BoardId": 2, "PlayerTileIndex": 4}]}}
            """);

        var journey = WendlowUserDataManager.CurrentJourney;
        Assert.Null(journey.CityBoard);
        Assert.Equal([(1, 0), (2, 4)], journey.CompletedBoards.Select(board => (board.BoardId, board.PlayerTileIndex)));
        Assert.Equal((2, -1), (WendlowUserDataManager.GetCurrentCityId(), WendlowUserDataManager.DiceLuckyNumber));
    }

    [Fact]
    public void What_cannot_be_read_is_saved_as_it_was()
    {
        // The complaint comes while the document is loaded, so it has to be announced before
        // BeginWith.
        ExpectError("another shape");
        BeginWith("""
            {"CurrentJourney": {"CompletedBoards": [{"BoardId": 1}]}, "CityQuestionsAnswered": {"Paris": 7}, "SubGoalsClaimed": {"a": [true], "b": "all"}}
            """);

        WendlowUserDataManager.UserName = "Anna";
        var stored = Saved();
        Assert.Equal("Anna", (string?)stored["Username"]);
        Assert.Equal("""{"Paris":7}""", stored["CityQuestionsAnswered"]!.ToJsonString());
        // One unreadable entry keeps the whole field as it was, including the readable "a".
        Assert.Equal("""{"a":[true],"b":"all"}""", stored["SubGoalsClaimed"]!.ToJsonString());

        // When she plays on, the new count stands beside the one that could not be read.
        WendlowUserDataManager.CountCityQuestion();
        stored = Saved();
        // Once the field has a value of its own, the old content moves under a name with the
        // prefix Unread_, so neither overwrites the other.
        Assert.Equal((1, 7), ((int)stored["CityQuestionsAnswered"]!, (int)stored["Unread_CityQuestionsAnswered"]!["Paris"]!));
    }

    [Fact]
    public void A_balance_that_cannot_be_read_costs_no_other()
    {
        ExpectError("another shape");
        // The second item is a plain string where an object belongs; only that entry may be lost,
        // not the cash beside it.
        BeginWith("""
            {"CurrentJourney": {"CompletedBoards": [{"BoardId": 1}]},
                "Currencies": {"currencies": {"Items": [{"_typeName": "Cash", "_amount": 7777}, "of a newer version"]}}}
            """);
        Assert.Equal(7777, Owned("Cash"));
        // A document that is nearly empty gets much more at its first start.
        Changes.Clear();
    }

    JsonObject Saved()
    {
        Loop.Run(() => WendlowUserDataManager.Save());
        using var documents = new Documents(Database);
        return documents.Get("player", WendlowUserDataManager.PlayerID)!;
    }

    void BeginWith(string text)
    {
        ChangeDocument(_ => { });
        using (var documents = new Documents(Database))
            documents.Put("player", WendlowUserDataManager.PlayerID, JsonNode.Parse(text)!.AsObject());
        Begin();
        // Waiting for the button makes sure that loading is over before a test looks at the data.
        Player.WaitFor("Roll");
    }
}
