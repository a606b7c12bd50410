using System.Text.Json.Serialization;

namespace QProject;

/// <summary>Lets the compiler write how the files about bundles are read: finding that out anew in each run takes far longer than the reading.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(List<BundleData>))]
[JsonSerializable(typeof(List<BundleBuildState>))]
[JsonSerializable(typeof(CWConfiger))]
[JsonSerializable(typeof(CWUrls))]
sealed partial class BundleFiles : JsonSerializerContext;
