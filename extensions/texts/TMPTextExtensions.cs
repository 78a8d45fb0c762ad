using System.Runtime.CompilerServices;

namespace Olvix;

/// What texts can do besides standing there: shine in gold, and count.
public static class TMPTextExtensions
{
    static readonly ConditionalWeakTable<Label, NumberChange> Changes = [];

    /// Golden until the label gets another text. Without a range the whole text is; the end does not belong to it.
    public static void MakeGolden(this Label text, int startIndex = -1, int endIndex = -1)
    {
        text.ResetGold();
        text.Add(new GoldenText(text, startIndex, endIndex));
    }

    public static void ResetGold(this Label text) => text.Children.OfType<GoldenText>().FirstOrDefault()?.Reset();

    /// Grows, counts, and shrinks back. The number takes the place of `identifier` in the text.
    public static void AnimateTextNumberChange(this Label label, string text, string identifier, int oldNumber, int newNumber, Action? onComplete = null)
    {
        if (!label.Shown)
            return;
        var size = (Changes.TryGetValue(label, out var before) ? before.GiveWay() : null) ?? label.Scale;
        Changes.AddOrUpdate(label, new(label, size, number => text.Replace(identifier, number.GetPrettyNumber()), oldNumber, newNumber, onComplete));
    }

    public static void AnimateTextNumberChange(this Label label, int oldNumber, int newNumber, Action? onComplete = null) =>
        label.AnimateTextNumberChange("{0}", "{0}", oldNumber, newNumber, onComplete);
}
