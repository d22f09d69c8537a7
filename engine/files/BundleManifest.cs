using System.Text.Json.Serialization;

namespace Velundra.Engine;

/// <summary>The first file of a bundle.</summary>
/// <param name="Format">Of the engine that can read it.</param>
/// <param name="Name">The bundle's own.</param>
/// <param name="Version">Of its content.</param>
/// <param name="Scenes">Names of the scenes it brings.</param>
/// <param name="Files">The SHA-256 sum of each file, by its place.</param>
internal sealed record BundleManifest(int Format, string Name, int Version, string[] Scenes, SortedDictionary<string, string> Files)
{
    public const string FileName = "bundle.json";
    public const int PresentFormat = 1;
}

[JsonSourceGenerationOptions(WriteIndented = true, RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(BundleManifest))]
internal sealed partial class BundleJson : JsonSerializerContext;
