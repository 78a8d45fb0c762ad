namespace Olvix;

/// Shows the text of a term, and remembers what stands in its places, such as "{[city]}".
public sealed class LocalizedLabel : Label
{
    readonly Dictionary<string, string> _parameters = [];

    public LocalizedLabel(string term) => Term = term;

    public string Term
    {
        get;
        set
        {
            field = value;
            Localize();
        }
    }

    public void SetParameter(string name, string value)
    {
        _parameters[name] = value;
        Localize();
    }

    void Localize() => Text = Terms.Get(Term, [.. _parameters.Select(parameter => (parameter.Key, parameter.Value))]);
}
