using System.Text.Json;
using Tormel.Desktop.Rendering.Models;
using Tormel.Engine.Assets;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>Models and finishes by name, read when first drawn.</summary>
public sealed class ModelLibrary : IDisposable
{
    readonly Content content;
    readonly Dictionary<string, ModelData> models = [];
    readonly Dictionary<(string Name, int Detail), ModelMesh> meshes = [];
    readonly Dictionary<string, FinishData> finishes;

    public ModelLibrary(Content content)
    {
        this.content = content;
        finishes = JsonSerializer.Deserialize(
            content.ReadText("models/materials.json"),
            ModelJson.Default.DictionaryStringFinishData
        )!;
    }

    public ModelData Data(string name)
    {
        if (!models.TryGetValue(name, out var model))
            models[name] = model = Read(name);
        return model;
    }

    public ModelMesh Mesh(string name, int detail)
    {
        if (!meshes.TryGetValue((name, detail), out var mesh))
            meshes[(name, detail)] = mesh = new(MeshBuilder.Build(Data(name), detail));
        return mesh;
    }

    public FinishData Finish(Finish finish) => finishes[finish.ToString()];

    ModelData Read(string name)
    {
        var path = $"models/{name}.json";
        if (content.Exists(path))
            return JsonSerializer.Deserialize(content.ReadText(path), ModelJson.Default.ModelData)!;
        Console.Error.WriteLine($"There is no {path}: a plain block is shown instead.");
        return Data("block");
    }

    public void Dispose()
    {
        foreach (var mesh in meshes.Values)
            mesh.Dispose();
    }
}
