/*
 * Writes records behind an interface together with a type name and reads them back as the same
 * type, singly and in lists. Names that do not lead to a fitting type give null for a member and
 * no entry in a list.
 */
using Newtonsoft.Json;

namespace Tests.UiFlow;

public sealed class MultitypeConverterTests
{
    const string Known = "MultitypeConverterTests+Visit";

    [JsonConverter(typeof(MultitypeConverter<IGoal>))]
    public interface IGoal;

    [Fact]
    public void A_record_comes_back_as_what_it_was()
    {
        var text = Json.Write(new Quest { Goal = new Visit("Rome"), Goals = [null, new Visit("Oslo")] });
        // The single converter writes the type last and the list converter first, so reading must
        // not depend on its position.
        Assert.Contains($$"""{"City":"Rome","Type":"{{Known}}"}""", text);
        Assert.Contains($$"""[null,{"Type":"{{Known}}","City":"Oslo"}]""", text);
        var read = Json.Read<Quest>(text);
        // The null entry is written but dropped on reading, leaving one item in the list.
        Assert.Equal([new Visit("Rome"), new Visit("Oslo")], [read.Goal, .. read.Goals!]);
        Assert.Null(Json.Read<Quest>(Json.Write(new Quest())).Goal);
    }

    /// <summary>
    /// Namespace, assembly and version may differ from today's. Quest is refused because it is no
    /// IGoal.
    /// </summary>
    [Theory]
    [InlineData(Known, true)]
    [InlineData("Tests.UiFlow." + Known + ",Tests", true)]
    [InlineData("Older." + Known + ", Older, Version=1.0.0.0", true)]
    [InlineData("MultitypeConverterTests+Quest", false)]
    [InlineData("System.Diagnostics.Process, System.Diagnostics.Process", false)]
    public void Only_records_of_the_game_that_fit_are_made(string name, bool known)
    {
        var stored = $$"""{"Type":"{{name}}","City":"Rome"}""";
        var read = Json.Read<Quest>($$"""{"Goal":{{stored}},"Goals":[null,3,{"Type":""},{{stored}}]}""");
        Assert.Equal((known, known ? 1 : 0), (read.Goal != null, read.Goals!.Count));
    }

    sealed record Visit(string City) : IGoal;

    sealed class Quest
    {
        public IGoal? Goal { get; set; }

        [JsonConverter(typeof(MultitypeListConverter<IGoal>))]
        public List<IGoal?>? Goals { get; set; }
    }
}
