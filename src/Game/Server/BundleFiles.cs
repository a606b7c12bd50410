using System.Text.Json.Serialization;

namespace QProject;

/// <summary>
/// Generates the JSON readers for the bundle files at compile time, because reflection at run time
/// takes far longer than the reading itself.
/// </summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(List<BundleData>))]
[JsonSerializable(typeof(List<BundleBuildState>))]
[JsonSerializable(typeof(CWConfiger))]
[JsonSerializable(typeof(CWUrls))]
sealed partial class BundleFiles : JsonSerializerContext;
