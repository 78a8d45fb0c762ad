using System.Text;

namespace Olvix;

/// What the protocols of the player data and of the content have in common.
static class Wire
{
    public static string UserAgent => $"{KolvaneUtils.Platform}/{App.Name}/{App.Version} - gzip";

    /// Endpoints are added to such an address as they are.
    public static string WithSlash(string address) => address.EndsWith('/') ? address : address + "/";

    public static (string, string) Coded(string header, string value) => (header, Convert.ToBase64String(Encoding.UTF8.GetBytes(value)));

    public static (string, string)[] CodedIfAny(string header, string? value) => string.IsNullOrEmpty(value) ? [] : [Coded(header, value)];

    public static bool IsGzipped(this WebReply reply) => reply.Header("Content-Encoding") == "gzip";

    public static bool IsEncrypted(this WebReply reply) => reply.Header("Mixed-Ravov") == "True";
}
