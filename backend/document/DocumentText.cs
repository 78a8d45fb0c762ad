using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Olvix;

/// A player's document as text. It is written straight from the objects, since the game stands still meanwhile.
static class DocumentText
{
    static readonly JsonSerializerSettings Settings = new() { ContractResolver = new WhatCounts() };

    /// All that makes a difference: the id never changes, and every session ends.
    public static string Write(BaseUserData document) => JsonConvert.SerializeObject(document, Settings);

    /// What is sent for such a text.
    public static JRaw WithSessionEnd(string text, long end) => new($"{text[..^1]},\"{nameof(BaseUserData.LastSessionEnded)}\":{end}}}");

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
