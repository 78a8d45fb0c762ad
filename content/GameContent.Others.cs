/*
 * Holds the population plan and the chat lines, both filled by ReadOthers, which the constructor
 * calls.
 */
namespace Wendlow.Content;

/// What the simulated players are made of.
partial class GameContent
{
    public PopulationPlan Population { get; private set; } = null!;
    public IReadOnlyList<ChatLines> Chat { get; private set; } = [];

    /// <summary>
    /// The first entry of chat.json serves each country that no entry lists, so its place matters.
    /// </summary>
    public ChatLines ChatIn(string country) => Chat.FirstOrDefault(it => it.Countries.Contains(country, StringComparer.OrdinalIgnoreCase)) ?? Chat[0];

    void ReadOthers(ContentFolder files)
    {
        Population = files.Read("population.json", it => new PopulationPlan(it));
        Chat = files.ReadList("chat.json", it => new ChatLines(it));
    }
}
