/*
 * Compares the shipped tuning files with the code and the texts that refer to them, so that a
 * forgotten file or a misspelt key shows up here and not in play.
 */
using Tormel.Game;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Tuning;
using Xunit;

namespace Tormel.Tests.App.Tuning;

public class TuningFilesTests
{
    [Fact]
    public void Every_record_reads_its_file_and_no_file_is_left_over()
    {
        using var host = GameHost.Start();
        // The loop needs no assertion, since a missing or faulty file makes Load throw.
        foreach (var reference in ConfigCatalog.References)
            ConfigCatalog.Load(reference);
        // The shipped remote values belong to no record, so their file is added by hand; variants
        // are left out below.
        var known = ConfigCatalog.References.Select(r => r.File).Append(RemoteConfig.ShippedFile);
        Assert.Empty(
            host.Content.List("tuning", "*.json")
                .Where(file => !file.StartsWith("tuning/variants/", StringComparison.Ordinal))
                .Except(known)
        );
    }

    [Fact]
    public void Texts_that_the_tuning_names_exist()
    {
        using var host = GameHost.Start();
        var named = Configs.GameModesGlobal.GameModes.SelectMany(mode =>
            new[] { mode.ModeName, mode.LocalizeTitleTextKey, mode.LocalizeSubTitleTextKey }
        );
        // Modes may leave a key empty, and such keys are not looked up.
        named =
        [
            .. named.Where(key => key != ""),
            Configs.DailyRace.MilestoneNameLocalizationKey,
            Configs.DailyRace.MilestoneNamePluralLocalizationKey,
        ];
        var known = new TextTable(host.Content.ReadText("texts/base.txt")).Keys;
        Assert.Empty(named.Except(known));
    }
}
