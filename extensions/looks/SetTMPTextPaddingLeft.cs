namespace Olvix;

/// Makes room beside a text. All four of its margins are set.
public sealed class SetTMPTextPaddingLeft(Label target, params IReadOnlyList<Edges> values)
    : InstantStateSwitcher<Edges>(margins => target.Margins = margins, values);
