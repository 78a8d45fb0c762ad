/*
 * Reads JSON into a record whose members each carry a converter, then writes it again. Several
 * accepted forms must end in one written form, and forms outside these must throw.
 */
using Newtonsoft.Json;

namespace Tests.UiFlow;

public sealed class ConverterTests
{
    sealed class Record
    {
        [JsonConverter(typeof(MongoIdConverter))] public string? Id { get; set; }
        [JsonConverter(typeof(MongoTimestampConverter))] public long Created { get; set; }
        [JsonConverter(typeof(InvariantFloatConverter))] public float Rate { get; set; }
        [JsonConverter(typeof(RawConverter))] public string? Config { get; set; }
        /// <summary>
        /// ItemConverterType applies the converter to each element and not to the list as a whole.
        /// </summary>
        [JsonProperty(ItemConverterType = typeof(RawConverter))] public List<string> Items { get; set; } = [];
    }

    /// <summary>
    /// Milliseconds are cut to seconds, not rounded: 1700000000999 becomes 1700000000. Raw values
    /// keep their spelling, such as 1.0, but lose spaces.
    /// </summary>
    [Theory]
    [InlineData("Id", """ "a1" """, """ "a1" """)]
    [InlineData("Id", """ {"$oid": "a1"} """, """ "a1" """)]
    [InlineData("Id", """ {"other": 1} """, "null")]
    [InlineData("Created", "1700000000", "1700000000")]
    [InlineData("Created", """ "1700000000" """, "1700000000")]
    [InlineData("Created", """ {"$date": {"$numberLong": "1700000000999"}} """, "1700000000")]
    [InlineData("Created", """ {"$date": {}} """, "0")]
    [InlineData("Created", "null", "0")]
    [InlineData("Rate", "0.75", """ "0.75" """)]
    [InlineData("Rate", """ "0.75" """, """ "0.75" """)]
    [InlineData("Rate", """ "" """, """ "0" """)]
    [InlineData("Config", """ {"a": [1, 1.0, "x"]} """, """{"a":[1,1.0,"x"]}""")]
    [InlineData("Config", """ "x" """, """ "x" """)]
    [InlineData("Config", "null", "null")]
    [InlineData("Items", """ [{"b": 2}, 3] """, """[{"b":2},3]""")]
    public void Members_are_read_in_all_their_forms_and_written_in_one(string member, string read, string written)
    {
        // Only one member is in the text; the others keep their defaults and are written too, so
        // the check looks for one fragment.
        var record = Json.Read<Record>($"{{\"{member}\": {read}}}");
        Assert.Contains($"\"{member}\":{written.Trim()}", Json.Write(record));
    }

    /// <summary>
    /// None of these may quietly become a default value.
    /// </summary>
    [Theory]
    [InlineData("""{"Id": 5}""")]
    [InlineData("""{"Id": ["a1"]}""")]
    [InlineData("""{"Created": {"$date": "2025-01-05T13:45:00Z"}}""")]
    [InlineData("""{"Rate": "much"}""")]
    public void Other_forms_fail_the_whole_record(string text) => Assert.ThrowsAny<Exception>(() => Json.Read<Record>(text));
}
