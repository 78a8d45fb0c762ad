namespace Wendlow.Server;

/// Reads what clients send, up to a size that no honest call reaches.
static class Bodies
{
    const string TooLarge = "the body is too large";

    static readonly SemaphoreSlim Ear = new(1);
    static long _heard;

    /// Memory is taken for what has come, not for what is announced.
    public static async Task<ReadOnlyMemory<byte>> Read(HttpRequest request)
    {
        if (request.ContentLength > Limits.LargestCall)
            throw new Refusal(Refused.Unreadable, TooLarge);
        var body = new MemoryStream();
        while (true)
        {
            var part = await request.BodyReader.ReadAsync();
            var fits = body.Length + part.Buffer.Length <= Limits.LargestCall;
            if (fits)
                foreach (var piece in part.Buffer)
                    body.Write(piece.Span);
            request.BodyReader.AdvanceTo(part.Buffer.End);
            if (!fits)
                throw new Refusal(Refused.Unreadable, TooLarge);
            if (part.IsCompleted)
                break;
        }
        return body.GetBuffer().AsMemory(0, (int)body.Length);
    }

    /// A client hears why it was refused only once it has sent everything. Those who send too much share one slow ear, or the others would wait.
    public static async Task HearOut(HttpContext http, Func<Task> next)
    {
        await next();
        while (true)
        {
            var part = await http.Request.BodyReader.ReadAsync();
            var length = part.Buffer.Length;
            http.Request.BodyReader.AdvanceTo(part.Buffer.End);
            if (part.IsCompleted)
                return;
            await Ear.WaitAsync();
            _heard += length;
            if (_heard >= 2 * Limits.LargestCall)
            {
                _heard = 0;
                await Task.Delay(1);
            }
            Ear.Release();
        }
    }
}
