using System.Globalization;
using Tormel.Game;
using Tormel.Game.App.Tuning;
using Tormel.Game.Services.Texts;
using Xunit;

namespace Tormel.Tests.App.Tuning;

public class TuningFilesTests
{
    [Fact]
    public void Every_record_reads_its_file_and_no_file_is_left_over()
    {
        using var host = GameHost.Start();
        foreach (var reference in ConfigCatalog.References)
            ConfigCatalog.Load(reference);
        var known = ConfigCatalog.References.Select(r => r.File).Append(RemoteConfig.ShippedFile);
        Assert.Empty(
            host.Content.List("tuning", "*.json")
                .Where(file => !file.StartsWith("tuning/variants/", StringComparison.Ordinal))
                .Except(known)
        );
    }

    /// <summary>What opens when, as a player counts levels: from 1.</summary>
    [Fact]
    public void Everything_opens_on_its_level()
    {
        using var host = GameHost.Start();
        ConfigCatalog.Instance.UpdateRemoteConfigs();
        var opens = new (string What, int Level, int Is)[]
        {
            ("hint and skip", 2, Configs.Level.MinLevelForBottomUi + 1),
            ("rank bar", 3, Configs.TormelLevelUp.LevelToUnlockLevelUp),
            ("turning the pile", 4, Configs.Tormel.CameraTutorialLevel + 1),
            ("zoom", 5, Configs.Tormel.CameraZoomTutorialLevel),
            ("goals", 9, (int)Configs.TormelGoals.MinLevelForGoals + 1),
            ("skins", 6, Configs.Skin.SkinUnlockLevel),
            ("highlight", 7, Configs.TormelPowerUpHighlight.MinLevel),
            ("challenges", 10, First(Configs.Challenge.RemoteUnlockLevels)),
            ("golden blocks", 11, Configs.GoldenBlock.LevelToUnlockGoldenBlock),
            ("placed bomb", 12, Configs.TormelPowerUpBomb.MinLevel),
            ("gift boxes", 15, Configs.TormelGiftBox.LevelStart),
            ("endless", 17, Configs.TormelEndless.UnlockLevel),
            ("drill", 19, Configs.TormelPowerUpDrill.MinLevel),
            ("move limit", 21, Configs.Tormel.MainMovesStartLevel + 1),
            ("medium levels", 21, Configs.Tormel.LevelCategories[0] + 1),
            ("missiles", 23, Configs.TormelPowerUpMissile.MinLevel),
            ("builder", 26, Configs.TormelBrisquell.UnlockLevel),
            ("puzzle pieces", 28, Configs.TormelPuzzle.PieceCollectStart),
            ("battle pass", 38, Configs.BattlePass.BattlePassStartLevel),
            ("ice", 32, Configs.IceBlocks.UnlockLevel + 1),
            ("ice", 32, FirstWithAny(Configs.IceBlocks.IceBlocksCountInLevels)),
            ("daily calendar", 41, Configs.TormelDailyChallenges.UnlockLevel),
            ("fire mode", 78, Configs.ContagiousMode.ContagiousModeStartLevel + 1),
            ("caged characters", 109, Configs.TrappedCharacters.InitialLevel),
            ("weekly league", 62, Configs.Leaderboard.UnlockLevel),
            ("letter mode", 88, Configs.LetterBlocks.UnlockLevel + 1),
            ("paint", 50, Configs.Paintballs.UnlockLevel),
            ("pair mode", 153, Configs.PairMode.PairModeStartLevel + 1),
            ("colour reaction", 56, Configs.ColorReactionBlocks.UnlockLevel),
            ("daily race", 100, Configs.DailyRace.DailyRaceUnlockLevel),
            ("race", 118, Configs.PvpMode.PvpModeUnlockLevel),
            ("slime", 67, Configs.SlimeBlocks.UnlockLevel + 1),
            ("slime", 67, FirstWithAny(Configs.SlimeBlocks.SlimeBlocksCountInLevels)),
            ("rotating blocks", 71, Configs.RotateBlocks.UnlockLevel + 1),
            ("rotating blocks", 71, FirstWithAny(Configs.RotateBlocks.LevelConfiguration[0])),
            ("coloured mode", 165, Configs.ColorMode.ColoredBlocksModeStartLevel),
            ("scavenger hunt", 140, Configs.ScavengerHunt.UnlockLevel + 1),
            (
                "scavenger hunt",
                140,
                Configs.ScavengerHunt.ScavengerHuntConfigurationSet[0].Keys.Min()
            ),
            ("thrown bomb", 127, Configs.TormelBomb.MinLevel),
            ("offer blocks", 180, Configs.GameModeBlocks.ActivationLevel),
        };
        Assert.Equal(opens.Select(o => (o.What, o.Level)), opens.Select(o => (o.What, o.Is)));
        var returns = new (string What, int Every, int Is)[]
        {
            ("timed challenges, after so many", 5, Configs.Tormel.TimedChallengeUnlockLevel),
            ("memory challenges, after so many", 12, Configs.Tormel.MemoryChallengesUnlockLevel),
            ("gift boxes", 10, Configs.TormelGiftBox.LevelInterval),
            ("puzzle pieces", 5, Configs.TormelPuzzle.PieceCollectStartInterval),
            ("fire mode", 30, Configs.ContagiousMode.ContagiousModeLevelFrequency),
            (
                "caged characters, for the second time",
                139,
                Configs.TrappedCharacters.InitialRepeatLevel
            ),
            ("caged characters", 30, Configs.TrappedCharacters.RepeatLevelInterval),
            ("pair mode", 30, Configs.PairMode.PairModeLevelFrequency),
            ("race offers", 0, Configs.PvpMode.PvpModeOfferFrequency),
            ("league by sessions", int.MaxValue, Configs.Leaderboard.UnlockSession),
            ("order of the offer blocks", 1, Configs.GameModeBlocks.GameModeDataVariant),
        };
        Assert.Equal(returns.Select(r => (r.What, r.Every)), returns.Select(r => (r.What, r.Is)));
        Assert.Equal("10,13", Configs.Challenge.RemoteUnlockLevels);
        Assert.Equal("0,80", Configs.TormelBrisquell.WorldUnlockLevels);
        Assert.Equal([20, 120, 300], Configs.Tormel.LevelCategories);
        Assert.Equal([0, 1], Configs.Tormel.TutorialLevels);
        Assert.Equal(
            string.Join(';', Configs.Tormel.LevelCategories),
            Configs.Tormel.RemoteLevelCategories
        );
    }

    [Fact]
    public void Texts_that_the_tuning_names_exist()
    {
        using var host = GameHost.Start();
        var named = Configs.GameModesGlobal.GameModes.SelectMany(mode =>
            new[] { mode.ModeName, mode.LocalizeTitleTextKey, mode.LocalizeSubTitleTextKey }
        );
        named =
        [
            .. named.Where(key => key != ""),
            Configs.DailyRace.MilestoneNameLocalizationKey,
            Configs.DailyRace.MilestoneNamePluralLocalizationKey,
        ];
        var known = new TextTable(host.Content.ReadText("texts/base.txt")).Keys;
        Assert.Empty(named.Except(known));
    }

    static int First(string list) => int.Parse(list.Split(',')[0], CultureInfo.InvariantCulture);

    static int FirstWithAny(int[] countByLevel) =>
        Array.FindIndex(countByLevel, count => count > 0) + 1;
}
