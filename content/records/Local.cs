namespace Wendlow.Content;

/// Somebody who lives in the city and could do with a hand.
public sealed class Local(Row row, int city, int helpSteps)
{
    public int Id { get; } = City.Number(row, city, 2);
    public string Name { get; } = row.Text("name");
    public string Job { get; } = row.Text("job");
    public string Picture { get; } = row.Picture("picture");

    /// What fills their place, once more with each step of help.
    public string Thing { get; } = row.Picture("thing");
    public string Color { get; } = row.Color("color");
    public string Voice { get; } = row.Sound("voice");

    /// What troubles them.
    public IReadOnlyList<string> Info { get; } = row.Texts("info", 2, 2);

    /// What they say after each step of help.
    public IReadOnlyList<string> Solutions { get; } = row.Texts("solutions", helpSteps, helpSteps);
}
