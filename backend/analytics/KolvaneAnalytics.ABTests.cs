/*
 * Reports a trial's event and remembers in `Preferences.Device` that it did. `LogABTest` guards
 * and marks, `SendABTest` checks the content and passes it to `LogEvent`.
 */
using System.Text;

namespace Olvix;

partial class KolvaneAnalytics
{
    /// `data` is an `ABTest` as JSON. The same text is reported once on a machine, however often it is offered.
    public void LogABTest(string? data)
    {
        if (string.IsNullOrEmpty(data))
            return;
        Log.Info($"KolvaneAnalytics :: Logging AB test event with data {data}");
        try
        {
            // The mark is made from the raw text, so even another order of its keys counts as a
            // new event.
            var mark = "ABTest_" + KolvaneWww.CalculateSHA1(data, Encoding.UTF8).ToLowerInvariant();
            // Without consent, or when sending gives false or throws, no mark is set, and a later
            // call tries again.
            if (Preferences.Device.Int(mark) == 1)
                Log.Info("Already logged the AB-test event.");
            else if (PrivacyChoice.Allows(Purposes.Statistics) && SendABTest(JsonConvert.DeserializeObject<ABTest>(data)))
                Preferences.Device.Set(mark, 1);
        }
        catch (Exception e)
        {
            Log.Error($"KolvaneAnalytics :: Error logging AB test event: {e.Message}");
        }
    }

    bool SendABTest(ABTest? test)
    {
        if (test == null)
        {
            Log.Error("KolvaneAnalytics :: Unable to deserialize AB test data. Logging aborted.");
            return false;
        }
        Log.Info($"KolvaneAnalytics :: Logging AB-test event with data: {Json.Write(test)}");
        if (string.IsNullOrEmpty(test.EventName))
        {
            Log.Error("KolvaneAnalytics :: AB-test event name is empty. Logging aborted.");
            return false;
        }
        // A key that appears twice throws here; `LogABTest` catches it and nothing is sent.
        var parameters = test.Parameters?.ToDictionary(it => it.Key, it => it.Value);
        Log.Info($"KolvaneAnalytics :: Logging AB-test event with name: {test.EventName}");
        LogEvent(test.EventName, parameters);
        return true;
    }
}
