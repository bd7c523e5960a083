/*
 * Checks how tuning records are loaded, shared, replaced and changed by remote values, and how
 * mistakes in their files are reported. Each test gets its own temporary content folder, holding
 * just a copy of app.json, and a host that reads from it. A record is read from disk when it is
 * first asked for, so tests edit the file after the host has started but before they touch
 * Configs.App. Remote values are added first and reach a record already loaded when
 * UpdateRemoteConfigs is called.
 */
using System.Globalization;
using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Game;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Tuning;
using Xunit;

namespace Tormel.Tests.App.Tuning;

public sealed class ConfigCatalogTests : IDisposable
{
    readonly TempFolder folder = new();
    readonly Host host;

    public ConfigCatalogTests()
    {
        Directory.CreateDirectory(folder.File("tuning"));
        File.Copy(Path.Combine(GameHost.Content, "tuning", "app.json"), AppFile);
        host = GameHost.Start(content: folder.Path);
    }

    string AppFile => folder.File("tuning/app.json");

    public void Dispose()
    {
        // The host goes first, because its content folder is deleted right after.
        host.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_record_is_one_object_whoever_asks()
    {
        var byClass = ConfigCatalog.Get<ScriptableAppConfig>();
        Assert.Same(byClass, Configs.App);
        Assert.Same(byClass, ConfigCatalog.Instance.GetConfigByClassName("ScriptableAppConfig"));
    }

    [Fact]
    public void Another_record_takes_the_place_of_one_until_it_is_taken_out()
    {
        var original = Configs.App;
        // Load makes a separate object and does not put it in use, which is why it can serve as
        // the replacement here.
        var other = (ScriptableAppConfig)ConfigCatalog.Load<IAppConfig>();
        var heard = new List<object?>();
        ConfigCatalog.Instance.ConfigUpdated += heard.Add;

        ConfigCatalog.Instance.OverrideConfig<IAppConfig>(other);
        Assert.Same(other, Configs.App);
        // The override was made under the interface, yet asking by class finds it too. Both ways
        // must lead to one object.
        Assert.Same(other, ConfigCatalog.Get<ScriptableAppConfig>());
        Assert.Equal([other], heard);

        // Taking the override out does not bring the first object back: the next access gives a
        // third one. Code that kept a reference from before would hold an outdated record.
        ConfigCatalog.Instance.RemoveConfig<IAppConfig>();
        Assert.NotSame(other, Configs.App);
        Assert.NotSame(original, Configs.App);
    }

    [Theory]
    [InlineData(
        "\"AdFreeSkips\": 1",
        "\"AdFreeSkips\": \"x\"",
        "\"AdFreeSkips\" should be a whole number, not \"x\"."
    )]
    [InlineData("\"AdFreeSkips\": 1", "\"AdFreeSkip\": 1", "\"AdFreeSkips\" is missing.")]
    [InlineData(
        "\"AdFreeSkips\": 1",
        "\"AdFreeSkips\": 1, \"New\": 1",
        "there is no value called \"New\"."
    )]
    [InlineData("\"paintballs\"", "7", "\"CurrencyIds[1]\" should be a text, not 7.")]
    [InlineData(
        "\"LocalMigrations\": []",
        "\"LocalMigrations\": [{\"Ints\": {}}]",
        "there is no value called \"LocalMigrations[0].Ints\"."
    )]
    [InlineData("\"AdFreeSkips\": 1,", "\"AdFreeSkips\": 1", "line 5 can't be read as JSON.")]
    public void A_mistake_in_a_file_is_told_with_its_place(
        string text,
        string mistake,
        string reason
    )
    {
        // The texts to replace must stand in the shipped app.json exactly as the cases spell them.
        // Otherwise nothing is changed, the file loads well and the expected exception never
        // comes.
        File.WriteAllText(
            AppFile,
            File.ReadAllText(AppFile).Replace(text, mistake, StringComparison.Ordinal)
        );
        var error = Assert.Throws<ContentException>(() => Configs.App);
        Assert.Equal("content/tuning/app.json: " + reason, error.Message);
        // A failed load is not kept. The second access goes to the disk again and therefore
        // reports the missing file rather than the earlier mistake.
        File.Delete(AppFile);
        error = Assert.Throws<ContentException>(() => Configs.App);
        Assert.Equal("content/tuning/app.json: this file is missing.", error.Message);
    }

    [Fact]
    public void A_file_may_begin_with_the_mark_of_an_editor()
    {
        // WriteAllText writes UTF-8 without a byte order mark, so the mark is put in front as a
        // character.
        File.WriteAllText(AppFile, "\ufeff" + File.ReadAllText(AppFile));
        Assert.Equal(1, Configs.App.AdFreeSkips);
    }

    [Theory]
    [InlineData(" 42 ", 42)]
    [InlineData("42.0", 7)]
    [InlineData("99999999999", 7)]
    [InlineData("", 7)]
    public void A_remote_number_counts_when_it_is_one(string text, int value)
    {
        // Starting from 7, which is neither the file's 1 nor a remote value, shows whether
        // anything was applied. Spaces around 42 are ignored, while "42.0", a number beyond the
        // range of int and an empty text leave the 7. It also shows that the key with "App_" in
        // front does not reach this record, as that would give 1.
        Configs.App.AdFreeSkips = 7;
        RemoteConfig
            .GetInstance()
            .Add("test", $$"""{"App_AdFreeSkips":"1","AdFreeSkips":"{{text}}"}""");
        Assert.Equal(7, Configs.App.AdFreeSkips);
        ConfigCatalog.Instance.UpdateRemoteConfigs();
        Assert.Equal(value, Configs.App.AdFreeSkips);
    }

    [Fact]
    public void Remote_values_read_alike_in_every_language()
    {
        var language = CultureInfo.CurrentCulture;
        // German writes decimals with a comma, so reading by the current culture would turn "0,5"
        // into 0.5. The expected 5 comes from taking the comma as a group separator, as the
        // invariant culture does.
        CultureInfo.CurrentCulture = new("de-DE");
        try
        {
            var remote = RemoteConfig.GetInstance();
            remote.Add(
                "test",
                """{"a":"TRUE","b":"1","c":"0,5","d":"0.25","e":true,"f":0.5,"g":""}"""
            );
            Assert.True(remote.GetBool("a", false));
            Assert.False(remote.GetBool("b", false));
            Assert.Equal(5, remote.GetFloat("c", 0));
            Assert.Equal(0.25f, remote.GetFloat("d", 0));
            Assert.True(remote.GetBool("e", false));
            Assert.Equal(0.5f, remote.GetFloat("f", 0));
            Assert.Equal("", remote.Get("g", "x"));
            // JSON that breaks off must not wipe out what was added before under the same name.
            remote.Add("test", "{\"a\":");
            Assert.True(remote.GetBool("a", false));
        }
        finally
        {
            CultureInfo.CurrentCulture = language;
        }
    }

    [Fact]
    public void Whoever_wrote_a_remote_value_that_cannot_be_read_hears_of_it_once()
    {
        var warnings = new List<string>();
        void Note(LogLevel level, string line) => warnings.Add(line);
        Log.Written += Note;
        try
        {
            RemoteConfig.GetInstance().Add("test", """{"AdFreeSkips":"many"}""");
            // Loading the record and both updates apply the remote values, so there are three
            // occasions to warn and just one line may come of them.
            _ = Configs.App;
            ConfigCatalog.Instance.UpdateRemoteConfigs();
            ConfigCatalog.Instance.UpdateRemoteConfigs();
        }
        finally
        {
            Log.Written -= Note;
        }
        Assert.Equal(
            "Remote value \"AdFreeSkips\" should be a whole number, not \"many\": it changes nothing.",
            Assert.Single(warnings)
        );
    }

    [Fact]
    public void A_record_loaded_after_the_remote_values_has_them_already()
    {
        // The file is written and read before anything asks for Configs.App, so the 3 has to be
        // applied during the load itself.
        File.WriteAllText(folder.File("tuning/remote-values.json"), """{"AdFreeSkips":"3"}""");
        ConfigCatalog.Instance.UpdateRemoteConfigs();
        Assert.Equal(3, Configs.App.AdFreeSkips);
    }
}
