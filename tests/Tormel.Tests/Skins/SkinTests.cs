using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Skins.Saving;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Skins;

public sealed class SkinTests
{
    readonly MemoryStore store = new();
    readonly List<Exception> errors = [];

    static GameContext World => Contexts.sharedInstance.game;

    TormelGame Start()
    {
        var game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = GameHost.Content,
                OnError = errors.Add,
            }
        );
        Assert.True(new Player(game).WaitForLevel());
        Assert.Empty(errors);
        return game;
    }

    static void Select(string type, string id) =>
        World
            .GetEntityWithSkinSelected(type)!
            .ReplaceSkinSelected(type, id, SkinSelectionMethod.Manual);

    [Fact]
    public void A_new_player_has_one_skin_of_each_type_and_wears_it()
    {
        using (Start()) { }
        Assert.Equal(
            ["Classic", "Trail1Default", "TapDefault", "WinConfetti"],
            SavedSkinList.Read(store.GetString("Tormel.Skin.Unlocked"))
        );
        Assert.Equal(store.GetString("Tormel.Skin.Unlocked"), store.GetString("Tormel.Skin.Seen"));
        Assert.Equal("Classic", store.GetString("Tormel.Skin.Selected.Blocks"));
        Assert.Equal("Classic", store.GetString("Tormel.Skin.PreviousSelected.Blocks"));
    }

    [Fact]
    public void A_choice_dresses_the_pile_at_once_and_is_there_again_after_a_restart()
    {
        using (var game = Start())
        {
            var block = World.GetGroup(BlockService.BlockMatcher).GetEntities()[0];
            var view = (BlockView)block.view.Value;
            Assert.Equal("block", view.Visuals.InstantiatedModel!.Children[0].Name);
            World.GetEntityWithSkinId("GlossyGlass")!.isSkinUnlocked = true;
            Select(SkinType.Blocks, "GlossyGlass");
            game.Step();
            Assert.Equal("block-cut", view.Visuals.InstantiatedModel!.Children[0].Name);
        }
        using var again = Start();
        Assert.Equal(
            "GlossyGlass",
            World.GetEntityWithSkinSelected(SkinType.Blocks)!.skinSelected.Id
        );
        Assert.True(World.GetEntityWithSkinId("GlossyGlass")!.isSkinUnlocked);
    }

    [Fact]
    public void Saves_of_the_first_version_come_along()
    {
        store.SetString("Game.Skin.Unlocked", "Wooden, Retro");
        store.SetString("Tormel.Skin.Unlocked", "Retro,Silver");
        store.SetInt("Game.Skin.Progress", 40);
        store.SetInt("Tormel.Skin.Progress", 25);
        store.SetString("Game.Skin.Selected.Blocks", "Wooden");
        store.SetString("Tormel.Skin.Progress.CurrentSkin", "Silver");
        using (Start())
        {
            Assert.Equal(40, World.skinProgress.Value);
            Assert.Equal("Wooden", World.GetEntityWithSkinSelected("Blocks")!.skinSelected.Id);
            Assert.False(World.hasSkinProgressCurrentSkin);
        }
        Assert.Equal(
            new HashSet<string>([
                "Wooden",
                "Retro",
                "Silver",
                "Classic",
                "Trail1Default",
                "TapDefault",
                "WinConfetti",
            ]),
            [.. SavedSkinList.Read(store.GetString("Tormel.Skin.Unlocked"))]
        );
        Assert.DoesNotContain(store.Keys, key =>
            key.StartsWith("Game.Skin", StringComparison.Ordinal)
        );
    }

    [Fact]
    public void A_choice_that_no_longer_exists_gives_way_to_the_first_skin()
    {
        store.SetString("Tormel.Skin.Selected.Blocks", "Gone");
        store.SetString("Tormel.Skin.Unlocked", "Gone, Wooden");
        using (Start())
            Assert.Equal("Classic", World.GetEntityWithSkinSelected("Blocks")!.skinSelected.Id);
        Assert.Contains("Gone", store.GetString("Tormel.Skin.Unlocked"));
    }

    [Fact]
    public void Skins_to_be_won_stand_in_their_order()
    {
        using var game = Start();
        var locked = SkinService.GetLockedSkins(SkinType.Blocks, SkinUnlockType.Money);
        Assert.Equal("Wooden", locked[0].Id);
        World.GetEntityWithSkinId("Wooden")!.isSkinUnlocked = true;
        World.GetEntityWithSkinId("Puffy")!.ReplaceSkinUnlockOrder(0);
        var next = SkinService.GetLockedSkins(SkinType.Blocks, SkinUnlockType.Money);
        Assert.Equal("Puffy", next[0].Id);
        Assert.DoesNotContain(next, skin => skin.Id == "Wooden");
        Assert.Equal(
            ["Silver"],
            SkinService
                .GetLockedSkins(["Nobody", "Silver", "Wooden"], SkinUnlockType.Money)
                .Select(s => s.Id)
        );
    }

    [Fact]
    public void Designers_choose_the_first_skin_and_a_clock_starts_once()
    {
        const string File = "tuning/tormel-skins.json";
        using var content = GameHost.CopyTuning();
        content.Replace(File, "BlockSkinId\": \"Classic", "BlockSkinId\": \"Wooden");
        content.Replace(
            File,
            "\"Id\": \"Wooden\"",
            "\"UnlockedByDefault\": true, \"Id\": \"Wooden\""
        );
        content.Replace(File, "\"Level\", \"UnlockOrder\": 12", "\"Time\", \"UnlockOrder\": 3600");
        using var played = new PlayedGame(store, content: content.Path);
        var start = played.Game.Host.Clock.UtcNow;
        Assert.True(played.Player.WaitForLevel());
        Assert.Null(World.GetEntityWithSkinId("Classic"));
        Assert.True(
            World.GetEntityWithSkinId("Wooden") is { isSkinUnlocked: true, isSkinSeen: true }
        );
        Assert.Equal("Wooden", World.GetEntityWithSkinSelected(SkinType.Blocks)!.skinSelected.Id);

        var opens = SkinSaves.UnlockTime["Neon"];
        Assert.Equal(3600, (opens - start).TotalSeconds, 2f);
        played.Restart();
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(opens, SkinSaves.UnlockTime["Neon"]);
        var waiting = World.GetEntityWithSkinId("Neon")!;
        Assert.Equal(opens, waiting.skinUnlockTime.Value);
        Assert.False(waiting.isSkinUnlocked);
        played.Game.Host.Clock.SetUtcNow(opens.AddSeconds(1));
        played.Step(2);
        Assert.True(waiting.isSkinUnlocked);
    }

    [Fact]
    public void Developers_give_and_take_all_skins()
    {
        using var game = Start();
        var cheats = new SkinsCheats();
        cheats.UnlockAllSkins();
        Assert.Empty(SkinService.GetLockedSkins(static _ => true));
        cheats.LockAllSkins();
        game.Step();
        Assert.Empty(SkinService.GetUnlockedSkinsSave());
    }

    /// <summary>What every skin must keep, so that a pile can be read at a glance.</summary>
    [Fact]
    public void Every_block_skin_has_six_hues_of_like_brightness()
    {
        using var host = GameHost.Start();
        var skins = Configs.TormelSkins.GetSkins();
        Assert.Equal(skins.Count, skins.Select(skin => skin.Id).Distinct().Count());
        var coin = SpecialModels.Find(BlockType.CoinBlock1x1)!;
        Assert.True(host.Content.Exists($"models/{coin.Mesh}.json"));
        foreach (var skin in Configs.TormelSkins.BlockSkins)
        {
            var set = skin.BlockModels!.SetOf(0)!.Value;
            var colors = set.AccentColorGradient.Colors;
            Assert.Equal((AccentType.Direction, 6), (set.AccentType, colors.Distinct().Count()));
            Assert.All(colors, color => Assert.InRange(Brightness(color), 0.3f, 0.82f));
            Assert.True(host.Content.Exists($"models/{skin.BlockModels.Body!.Mesh}.json"));
        }
    }

    [Theory]
    [InlineData("progressive", true)]
    [InlineData("Progressive", false)]
    [InlineData("progressive,winter", false)]
    public void The_progressive_look_is_on_when_it_alone_is_asked_for(string looks, bool isOn)
    {
        using var played = new PlayedGame(
            remoteValues: $$"""{"AssetReplacementMain_ActiveAssetReplacements": "{{looks}}"}"""
        );
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal(isOn, ProgressiveService.IsProgressiveEnabled);
        Assert.Equal(isOn ? "Progressive" : "Default", Configs.Theme.Id);
        Assert.False(ProgressiveService.IsProgressionSkinUnlocked);
    }

    [Fact]
    public void Skins_of_the_progressive_look_are_worn_only_with_it()
    {
        store.SetString("Tormel.Skin.Selected.Trails", "Progressive_A");
        using (var game = Start())
        {
            game.Step();
            Assert.Equal(
                "Trail1Default",
                World.GetEntityWithSkinSelected("Trails")!.skinSelected.Id
            );
        }
        Assert.Equal("Progressive_A", store.GetString("Tormel.Skin.Selected.Trails"));
        using var played = new PlayedGame(
            store,
            """{"AssetReplacementMain_ActiveAssetReplacements": "progressive"}"""
        );
        Assert.True(played.Player.WaitForLevel());
        Assert.Equal("Progressive_A", World.GetEntityWithSkinSelected("Trails")!.skinSelected.Id);
    }

    static float Brightness(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
}
