using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Olvix;

/// A player's document as text. It is written straight from the objects, since the game stands still meanwhile.
static class DocumentText
{
    static readonly JsonSerializerSettings Settings = new() { ContractResolver = new WhatCounts() };

    /// The document without its id, which never changes, and without the end of the session, which alone is no reason to save.
    public static string Write(BaseUserData document)
    {
        var text = JsonConvert.SerializeObject(document, Settings);
        if (document.Unread.Count == 0)
            return text;
        var members = (JObject)Json.Tree(text);
        foreach (var member in document.Unread)
            member.KeepIn(members);
        return Json.Write(members);
    }

    /// The document remembers the members that do not fit, so that saving does not wipe them.
    public static T Read<T>(JObject stored) where T : BaseUserData, new()
    {
        var unread = new HashSet<string>();
        var document = Json.ReadWhatFits<T>(Json.Write(stored), error =>
        {
            Log.Error($"The player's document has another shape at {error.Path}: {error.Error.Message}");
            unread.Add(error.Path.Split('.', '[')[0]);
        }) ?? new();
        if (unread.Count > 0 && Json.Tree(Write(document)) is var read)
            document.Unread = [.. unread.Where(stored.ContainsKey).Select(name => new UnreadMember(name, stored[name]!, read[name]))];
        return document;
    }

    /// What is sent for such a text: it says which game has written it, and where.
    public static JRaw Sign(string text, long sessionEnd, string installation, string device) => new(
        $"{text[..^1]},\"{nameof(BaseUserData.LastSessionEnded)}\":{sessionEnd},\"Installation\":\"{installation}\",\"DeviceId\":\"{device}\"}}");

    sealed class WhatCounts : DefaultContractResolver
    {
        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            property.Ignored |= member.DeclaringType == typeof(BaseUserData)
                && member.Name is nameof(BaseUserData.PlayerId) or nameof(BaseUserData.LastSessionEnded);
            return property;
        }
    }
}
