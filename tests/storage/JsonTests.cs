using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tests.Storage;

public sealed class JsonTests
{
    sealed class Page
    {
        [JsonProperty("_amount")] int _amount = 3;
        public string Name = "nobody";
        public int Level = -1;
        public List<int> Tiles = [1, 2];
        public Page? Next = null;

        public int Amount => _amount;
    }

    [Fact]
    public void Members_that_do_not_fit_are_skipped_and_told_and_the_rest_is_read()
    {
        var skipped = new List<string>();
        var page = Json.ReadWhatFits<Page>(
            """{"_amount": 8, "name": null, "Level": "high", "Tiles": [4, "five", 6], "Next": {"Level": [1], "Name": "inner"}}""",
            problem => skipped.Add(problem.Path));
        Assert.Equal(["Level", "Tiles[1]", "Next.Level"], skipped);
        Assert.Equal((8, "nobody", -1), (page!.Amount, page.Name, page.Level));
        Assert.Equal([4, 6], page.Tiles);
        Assert.Equal(("inner", -1), (page.Next!.Name, page.Next.Level));
        Assert.Null(Json.ReadWhatFits<Page>(""));
        Assert.ThrowsAny<JsonException>(() => Json.ReadWhatFits<Page>("<html>"));
    }

    [Fact]
    public void Strict_reading_fails_with_the_place()
    {
        var problem = Assert.ThrowsAny<JsonException>(() => Json.Read<Page>("{\n\"Level\": \"high\"}"));
        Assert.Contains("'Level', line 2", problem.Message);
        Assert.ThrowsAny<JsonException>(() => Json.Read<Page>("null"));
    }

    [Fact]
    public void Filling_keeps_what_the_text_leaves_out()
    {
        var page = new Page { Name = "first run", Level = 5 };
        Json.Fill("""{"Level": 6, "Tiles": [9]}""", page);
        Assert.Equal(("first run", 6), (page.Name, page.Level));
        Assert.Equal([9], page.Tiles);
    }

    [Fact]
    public void Trees_keep_dates_numbers_and_order_as_they_stand()
    {
        const string Text = """{"b":"2025-01-05T13:45:00Z","a":1,"c":1.0,"$type":"System.Object","$ref":"1"}""";
        Assert.Equal(Text, Json.Write(Json.Tree(Text)));
        Assert.Equal(JTokenType.String, Json.Tree(Text)["b"]!.Type);
        Assert.Equal(Text, Json.Write(Json.Read<Dictionary<string, object>>(Text)));
    }
}
