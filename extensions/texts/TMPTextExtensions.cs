using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Olvix;

/// What texts can do besides standing there: shine in gold, count, and turn into another text.
public static partial class TMPTextExtensions
{
    static readonly ConditionalWeakTable<Label, TextChange> Changes = [];

    /// The whole text, as the names of players with a pass are shown.
    public static void MakeGolden(this Label text) => text.MakeGolden(TextMaterial.Golden, -1, -1);

    /// Golden until the label is hidden or gets another text. The end does not belong to the range; −1 and −1 is the whole text.
    public static void MakeGolden(this Label text, TextMaterial? goldenMaterial, int startIndex, int endIndex) =>
        (text.Find<GoldenText>() ?? text.Add(new GoldenText(text) { ColorDefault = Hues.Play.Deep(0.82f), ColorUp = Hues.Play }))
            .MakeGold(goldenMaterial, startIndex, endIndex);

    public static void ResetGold(this Label text) => text.Find<GoldenText>()?.Reset();

    public static string TextWithoutTags(this Label inputText) => inputText.Text.TextWithoutTags();

    /// Grows, counts, and shrinks back. The number takes the place of `identifier` in the text.
    public static void AnimateTextNumberChange(this Label label, string text, string identifier, int oldNumber, int newNumber, Action? onComplete = null)
    {
        const float SecondsEach = 0.15f, Rest = 0.05f;
        var seconds = Math.Clamp(Math.Abs((long)newNumber - oldNumber) * SecondsEach, 0.3f, 1.5f);
        void Write(long number) => label.Text = text.Replace(identifier, ((int)number).GetPrettyNumber());
        Change(label, 1.4f, 0.2f, () => label.CountTo(oldNumber, newNumber, seconds, Write, Ease.OutSine, delay: Rest), onComplete);
    }

    public static void AnimateTextNumberChange(this Label label, int oldNumber, int newNumber, Action? onComplete = null) =>
        label.AnimateTextNumberChange("{0}", "{0}", oldNumber, newNumber, onComplete);

    /// Grows, has the new text typed over the old one, and shrinks back.
    public static void AnimateTextChange(this Label label, string newString) => Change(label, 1.3f, 0.3f, () =>
    {
        var old = label.Text;
        return new(label, 0, 1, 0.3f, part => label.Text = newString[..(int)(newString.Length * part)] + old[(int)(old.Length * part)..]);
    }, onComplete: null);

    internal static string WithoutColorTags(this string text) => ColorTag().Replace(text, "");

    static void Change(Label label, float growth, float growingSeconds, Func<Tween> rewrite, Action? onComplete)
    {
        if (!label.Shown)
            return;
        var size = (Changes.TryGetValue(label, out var before) ? before.GiveWay() : null) ?? label.Scale;
        label.StopMoves();
        Changes.AddOrUpdate(label, new(label, size, label.ScaleTo(size * growth, growingSeconds, Ease.InOutSine), rewrite(), onComplete));
    }

    [GeneratedRegex(@"<color=#\w{6,8}>|<\/color>")]
    private static partial Regex ColorTag();
}
