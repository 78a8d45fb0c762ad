/*
 * Converts SKColorF for Json.NET. Reading loads the whole token and branches on its kind: text
 * goes through Parse, which hands "#" forms to FromDigits and the rest to FromName, while objects
 * are read channel by channel. Text that Parse turns down gives null to its direct callers, but
 * white in JSON.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tallymar;

/// Colours in JSON: written as "#RRGGBBAA", also read from shorter forms, names and objects of channels. What is no colour is white.
public sealed class ColorHexConverter : JsonConverter
{
    static readonly SKColorF White = new(1, 1, 1);

    /// "#RRGGBB", "#RRGGBBAA", their short forms, or a name. None for anything else.
    public static SKColorF? Parse(string text) => text.StartsWith('#') ? FromDigits(text[1..]) : FromName(text);

    public override bool CanConvert(Type objectType) => objectType == typeof(SKColorF);

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) => JToken.Load(reader) switch
    {
        JValue { Value: string text } => Parse(text) ?? White,
        JObject channels => new SKColorF(Channel(channels["r"]), Channel(channels["g"]), Channel(channels["b"]), Channel(channels["a"])),
        _ => White,
    };

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var color = (SKColorF)value!;
        // The cast drops the fraction, so 0.5 becomes 127 and is written "7F". Channels must lie
        // within 0 to 1 to fit two digits.
        writer.WriteValue($"#{(int)(color.Red * 255):X2}{(int)(color.Green * 255):X2}{(int)(color.Blue * 255):X2}{(int)(color.Alpha * 255):X2}");
    }

    /// Whole numbers count to 255, others to 1.
    static float Channel(JToken? value) => Math.Clamp(value?.Type switch
    {
        JTokenType.Integer => (float)value / 255,
        JTokenType.Float => (float)value,
        _ => 1,
    }, 0, 1);

    static SKColorF? FromDigits(string digits)
    {
        // Doubles each digit: "F80" becomes "FF8800", which then gets "FF" as full alpha.
        if (digits.Length is 3 or 4)
            digits = string.Concat(digits.Select(digit => $"{digit}{digit}"));
        if (digits.Length == 6)
            digits += "FF";
        return digits.Length == 8 && uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var rgba)
            ? FromBytes((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba)
            : null;
    }

    /// <summary>
    /// FromName returns a colour even for unknown names, so IsKnownColor has to tell them apart.
    /// </summary>
    static SKColorF? FromName(string name) =>
        System.Drawing.Color.FromName(name) is { IsKnownColor: true, IsSystemColor: false } color ? FromBytes(color.R, color.G, color.B, color.A) : null;

    static SKColorF FromBytes(byte red, byte green, byte blue, byte alpha) => new(red / 255f, green / 255f, blue / 255f, alpha / 255f);
}
