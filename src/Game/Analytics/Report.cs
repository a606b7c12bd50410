using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace QProject;

/// <summary>A report to a service.</summary>
/// <param name="Time">Seconds of real time since the start.</param>
/// <param name="ValueToSum">A value that the service adds up over all reports of this name.</param>
public sealed record Report(float Time, ReportChannel Channel, string Name, float? ValueToSum, ReportValues Values)
{
    static readonly JsonWriterOptions readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Returns one line of JSON, which is identical on every machine.</summary>
    public override string ToString()
    {
        var bytes = new ArrayBufferWriter<byte>(1024);
        using (var json = new Utf8JsonWriter(bytes, readable))
        {
            json.WriteStartObject();
            json.WriteNumber("time", MathF.Round(Time, 2));
            json.WriteString("channel", Channel.ToString());
            json.WriteString("name", Name);
            if (ValueToSum is { } value)
                Write(json, "value", value);
            json.WriteStartObject("with");
            foreach (var (key, reportedValue) in Values)
                Write(json, key, reportedValue);
            json.WriteEndObject();
            json.WriteEndObject();
        }
        return Encoding.UTF8.GetString(bytes.WrittenSpan);
    }

    static void Write(Utf8JsonWriter json, string key, object? value)
    {
        switch (value)
        {
            case null: json.WriteNull(key); break;
            case bool flag: json.WriteBoolean(key, flag); break;
            case byte number: json.WriteNumber(key, number); break;
            case int number: json.WriteNumber(key, number); break;
            case long number: json.WriteNumber(key, number); break;
            case float number when float.IsFinite(number): json.WriteNumber(key, number); break;
            default: json.WriteString(key, Convert.ToString(value, System.Globalization.CultureInfo.InvariantCulture)); break;
        }
    }
}
