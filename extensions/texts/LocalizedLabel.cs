namespace Olvix;

/// Shows the text of a term, and remembers what stands in its places, such as "{[city]}".
public sealed class LocalizedLabel : Label
{
    readonly Dictionary<string, string> _parameters = [];
    readonly string _term;

    public LocalizedLabel(string term)
    {
        _term = term;
        Localize();
    }

    public void SetParameter(string name, string value)
    {
        _parameters[name] = value;
        Localize();
    }

    void Localize() => Text = Terms.Get(_term, [.. _parameters.Select(parameter => (parameter.Key, parameter.Value))]);
}
