using Tormel.Engine.Assets;
using Tormel.Engine.Scene;
using Xunit;
using Things = Tormel.Engine.Assets.Assets;

namespace Tormel.Tests.Engine.Assets;

public class AssetsTests
{
    sealed class Record : IDisposable
    {
        public bool IsGone { get; private set; }

        public void Dispose() => IsGone = true;
    }

    [Fact]
    public void Nodes_are_made_anew_and_records_are_shared_while_somebody_holds_them()
    {
        using (var host = Game.Start())
        {
            Things.Add("Block", () => new Node("made by code"), "level");
            Things.Add("Skins", () => new Record(), "level");
            var parent = host.Scene.Create("pile");
            Assert.Equal([Things.Instantiate("Block", parent)], parent.Children);
            Assert.Equal("Block", Things.Instantiate("Block").Name);
            Assert.Equal(2, host.Scene.Roots.Count);

            var skins = Things.LoadAssetReference<Record>(
                new AssetReference("Skins"),
                out var first
            );
            Assert.Same(skins, Things.LoadAssetReference<Record>("Skins", out var second));
            first.Release();
            first.Release();
            Things.ClearCaches();
            Assert.Same(skins, Things.Load<Record>("Skins"));
            second.Release();
            Assert.True(skins.IsGone);
            Assert.False(Things.Load<Record>("Skins").IsGone);
            Assert.Equal(2, Things.LoadAll<object>("level").Count);
            Assert.Contains(
                "Skins",
                Assert.Throws<InvalidCastException>(() => Things.Load<Node>("Skins")).Message
            );
        }
        Assert.Null(Things.Find<Record>("Skins"));
        Assert.Throws<KeyNotFoundException>(() => Things.Load<Record>("Skins"));
    }
}
