namespace Tormel.Engine.Assets;

/// <summary>Names an asset in a field or a file, without loading it.</summary>
public sealed record AssetReference(string Name)
{
    public static readonly AssetReference None = new("");

    public override string ToString() => Name;
}
