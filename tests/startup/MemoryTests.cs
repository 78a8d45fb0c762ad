using System.Reflection;
using Tallymar;
using Wendlow;

namespace Tests.Startup;

public sealed class MemoryTests
{
    /// What belongs to the program, whoever plays.
    static readonly string[] Lasting =
        ["App.Id", "App.Name", "App.Version", "App.LaunchAddress", "Files._written", "GameLoop.FirstSeed", "Log.Written", "Pointer.Dpi"];

    /// Static classes keep in a `PerRun` what they remember, or one player's values reach the next one's document.
    [Fact]
    public void Nothing_that_can_change_outlives_a_run()
    {
        Type[] projects =
            [typeof(Node), typeof(FlowMain), typeof(OlvixApi), typeof(BigHeaderText), typeof(Economy), typeof(LiveOps.GameEvent), typeof(Assets)];
        var found = from type in projects.SelectMany(it => it.Assembly.GetTypes())
                    where !type.Name.Contains('<')
                    from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    where !field.IsInitOnly && !field.IsLiteral && !field.IsDefined(typeof(ThreadStaticAttribute))
                    select $"{type.Name}.{field.Name.Split('<', '>') switch { [_, var property, _] => property, _ => field.Name }}";
        Assert.Empty(found.Except(Lasting));
    }
}
