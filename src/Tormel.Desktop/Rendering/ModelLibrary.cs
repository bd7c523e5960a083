using Tormel.Desktop.Rendering.Models;
using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>Models and finishes by name, read when first drawn.</summary>
public sealed class ModelLibrary(Content content) : IDisposable
{
    const string PlainBlock = "block";

    /// <summary>Corners and triangles that a block may have on the plainest look, where the processor may draw hundreds.</summary>
    const int MostOnPlainBlock = 1000;

    readonly Dictionary<string, ModelData> models = [];
    readonly Dictionary<(string Name, int Detail), ModelMesh> meshes = [];
    Dictionary<string, FinishData>? finishes;

    /// <summary>"cage@Metal" stands for those parts of a cage that are always of metal.</summary>
    public ModelData Data(string name)
    {
        var at = name.IndexOf('@');
        if (at > 0)
            name = name[..at];
        if (!models.TryGetValue(name, out var model))
            models[name] = model = Read(name);
        return model;
    }

    public ModelMesh Mesh(string name, int detail)
    {
        if (!meshes.TryGetValue((name, detail), out var mesh))
            meshes[(name, detail)] = mesh = new(Build(name, detail));
        return mesh;
    }

    MeshBuilder Build(string name, int detail)
    {
        var model = Data(name);
        var mesh = MeshBuilder.Build(model, detail, Own(name));
        var isHeavy = mesh.Vertices.Length + mesh.Indices.Length / 3 > MostOnPlainBlock;
        return detail == 2 && model.FillsCell && isHeavy
            ? MeshBuilder.Build(model, 1, Own(name))
            : mesh;
    }

    static Finish? Own(string name) =>
        name.IndexOf('@') is > 0 and var at ? Enum.Parse<Finish>(name[(at + 1)..]) : null;

    public FinishData Finish(Finish finish)
    {
        finishes ??= content.ReadJson(
            "models/materials.json",
            ModelJson.Default.DictionaryStringFinishData
        );
        return finishes[finish.ToString()];
    }

    ModelData Read(string name)
    {
        try
        {
            return content.ReadJson($"models/{name}.json", ModelJson.Default.ModelData).Named(name);
        }
        catch (ContentException error) when (name != PlainBlock)
        {
            Log.Error($"{error.Message} A plain block is shown instead.");
            return Data(PlainBlock);
        }
    }

    public void Dispose()
    {
        foreach (var mesh in meshes.Values)
            mesh.Dispose();
    }
}
