/*
 * Joins the fields as key=value pairs with "&", each key and value escaped by `Escape` first, so
 * that a "&" or "=" inside one cannot be taken for a separator.
 */
using System.Text;

namespace Olvix;

/// Fields as one text, in the spelling that the services expect.
static class FormText
{
    public const string ContentType = "application/x-www-form-urlencoded";

    const string Reserved = "@&;:<>=?'/\\!#%+$,{}|^[]\"`";

    public static string Write(IEnumerable<KeyValuePair<string, string>> fields) =>
        string.Join('&', fields.Select(field => $"{Escape(field.Key)}={Escape(field.Value)}"));

    /// <summary>
    /// Works on UTF-8 bytes, so "é" becomes "%c3%a9"; a space becomes "%20", not "+".
    /// </summary>
    public static string Escape(string text)
    {
        var escaped = new StringBuilder();
        foreach (var letter in Encoding.UTF8.GetBytes(text))
            if (letter is > 0x20 and <= 0x7E && !Reserved.Contains((char)letter))
                escaped.Append((char)letter);
            else
                escaped.Append($"%{letter:x2}");
        return escaped.ToString();
    }
}
