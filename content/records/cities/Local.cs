namespace Wendlow.Content;

/// Somebody who lives in the city and could do with a hand.
public sealed class Local(JsonEntry entry, int city, int helpSteps)
{
    public int Id { get; } = City.Number(entry, city, 2);
    public string Name { get; } = entry.Text("name");
    public string Job { get; } = entry.Text("job");
    public string Picture { get; } = entry.Picture("picture");

    /// What fills their place, once more with each step of help.
    public string Thing { get; } = entry.Picture("thing");
    public string Color { get; } = entry.Color("color");
    public string Voice { get; } = entry.Sound("voice");

    /// What troubles them.
    public IReadOnlyList<string> Info { get; } = entry.Texts("info", 2, 2);

    /// What they say after each step of help.
    public IReadOnlyList<string> Solutions { get; } = entry.Texts("solutions", helpSteps, helpSteps);
}
