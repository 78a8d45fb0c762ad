namespace Vistrel;

/// Shows another text, by its key; the key itself where there is none.
public sealed class SetI2TermStateSwitcher(Label target, params IReadOnlyList<string> values) : StateSwitcherFeatureT<string>(values)
{
    protected override void SetState(string fromValue, string value) => target.Text = Terms.OrText(value);
}
