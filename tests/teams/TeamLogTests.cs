/*
 * Checks the entries of a team's log: their wording after being written as JSON and read back,
 * what a broken payload costs, and how long an entry lasts. The payload is an interface, so the
 * JSON has to name its kind in PayloadType for reading to restore it.
 */
using Newtonsoft.Json;
using Tests.Startup;
using Wendlow;
using static Wendlow.TeamLogEntryData;

namespace Tests.Teamwork;

public sealed class TeamLogTests : WholeGame
{
    /// <summary>
    /// A missing payload, or one of the wrong kind, leaves the placeholders standing: a finished
    /// job that carries only a CityPayload keeps {city} and {job}. An unknown type gets a warning
    /// with its number instead of an exception.
    /// </summary>
    [Fact]
    public void Every_entry_is_worded_the_same_after_it_was_stored()
    {
        BeginAtHome();
        var landmark = new LandmarkPayload { CityName = "Paris", LandmarkName = "the Louvre" };
        (LogEntryType Type, ILogPayload? Payload, string Words)[] cases =
        [
            (LogEntryType.Joined, null, "🟢 {city} joined."),
            (LogEntryType.Kicked, new KickPayload { Reason = "Asleep" }, "🔴 {city} was removed: Asleep"),
            (LogEntryType.Kicked, null, "🔴 {city} was removed: {reason}"),
            (LogEntryType.LandmarkCompleted, landmark, "🗺️ → {city} completed a tour in Paris: the Louvre."),
            (LogEntryType.CityCompleted, landmark, "🎯 → {city} finished Paris."),
            (LogEntryType.JobCompleted, new JobPayload { CityName = "Rome", JobName = "Cook" }, "🛠️ → {city} finished a job in Rome: Cook."),
            (LogEntryType.JobCompleted, new CityPayload { CityName = "Rome" }, "🛠️ → {city} finished a job in {city}: {job}."),
            (LogEntryType.CityKnowledgeGained, new KnowledgePayload { CityName = "Rome", KnowledgeLevel = 2 }, "🧠 → {city} reached knowledge 2 in Rome."),
            ((LogEntryType)9, null, "⚠️ Unknown log entry type: 9"),
        ];
        // A player may call herself like a placeholder.
        foreach (var (type, payload, words) in cases)
        {
            var stored = Json.Write(new TeamLogEntryData { Type = type, PlayerName = "{city}", Payload = payload });
            Assert.Equal(words, Json.Read<TeamLogEntryData>(stored).GetMessage());
        }
    }

    [Theory]
    [InlineData("""{"CityName":"Rome"}""", "Missing PayloadType discriminator")]
    [InlineData("""{"PayloadType":"Feast"}""", "Unknown PayloadType: Feast")]
    public void A_strange_payload_costs_only_itself(string payload, string error)
    {
        var text = $$"""{"TeamLogEntries":[{"Type":3,"Payload":{{payload}},"TimeStamp":5}],"Name":"Foxes"}""";
        Assert.Contains(error, Assert.ThrowsAny<JsonException>(() => Json.Read<WendlowTeamData>(text)).Message);
        // Json.Read gives up on the whole team, while ReadWhatFits drops just the payload and
        // keeps the entry's time stamp and the team's name.
        var team = Json.ReadWhatFits<WendlowTeamData>(text)!;
        Assert.Equal(("Foxes", null, 5), (team.Name, team.TeamLogEntries[0].Payload, team.TeamLogEntries[0].TimeStamp));
    }

    /// <summary>
    /// The entries get no time stamp, so their life is counted from the Unix epoch: a finished city
    /// expires on 2 January 1970, one day later.
    /// </summary>
    [Theory]
    [InlineData(LogEntryType.Left, 30)]
    [InlineData(LogEntryType.CityCompleted, 1)]
    [InlineData(LogEntryType.Travelled, 7)]
    public void Entries_last_as_long_as_they_matter(LogEntryType type, int days) =>
        Assert.Equal(DateTime.UnixEpoch.AddDays(days), new TeamLogEntryData { Type = type }.GetExpireDateTime());
}
