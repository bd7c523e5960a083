using System.Security.Cryptography;
using System.Text;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Tests.Engine.Storage;

public sealed class FileStoreTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Values_come_back_as_they_were()
    {
        using (var store = new FileStore(folder.Path))
        {
            store.SetInt("int", int.MinValue);
            store.SetFloat("whole", 3f);
            store.SetFloat("small", 1.1754944E-38f);
            store.SetFloat("no number", float.NaN);
            store.SetString("text", "{\"Größe\":\"\\ud83d\"}\n\u0000\ud83d ends in half a letter");
            store.SetString("gone", "x");
            store.Delete("gone");
        }
        using var again = new FileStore(folder.Path);
        Assert.Equal(int.MinValue, again.GetInt("int"));
        Assert.Equal(3f, again.GetFloat("whole"));
        Assert.Equal(7, again.GetInt("whole", 7));
        Assert.Equal(1.1754944E-38f, again.GetFloat("small"));
        Assert.False(again.Has("no number"));
        Assert.False(again.Has("gone"));
        Assert.StartsWith("{\"Größe\":\"\\ud83d\"}\n\0", again.GetString("text"));
    }

    [Theory]
    [InlineData("{\"level\":7", null, 6, StoreTrouble.Restored)]
    [InlineData("", null, 6, StoreTrouble.Restored)]
    [InlineData("\ufeff{\"level\":8}", null, 8, StoreTrouble.None)]
    [InlineData("[7]", "", 0, StoreTrouble.Lost)]
    [InlineData("{\"level\":\"seven\",\"other\":{}}", null, 0, StoreTrouble.None)]
    [InlineData("{\"level\":99999999999}", null, 0, StoreTrouble.None)]
    public void A_damaged_file_is_kept_aside_and_the_copy_takes_its_place(
        string current,
        string? previous,
        int level,
        StoreTrouble trouble
    )
    {
        SaveLevels(6, 7);
        File.WriteAllText(folder.File("save.json"), current);
        if (previous != null)
            File.WriteAllText(folder.File("save.previous.json"), previous);

        using var store = new FileStore(folder.Path);

        Assert.Equal(level, store.GetInt("level"));
        Assert.Equal(trouble, store.TakeTrouble());
        Assert.Equal(StoreTrouble.None, store.TakeTrouble());
        if (trouble != StoreTrouble.None)
            Assert.Equal(current, File.ReadAllText(folder.File("save.damaged-1.json")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_later_version_has_saved_stays_as_it_is(bool isDamaged)
    {
        SaveLevels(6, 7);
        foreach (var file in (string[])["save.json", "save.previous.json"])
            SaveAsNextVersion(folder.File(file));
        if (isDamaged)
            File.AppendAllText(folder.File("save.json"), "}");
        var before = SavedFiles();

        var error = Assert.Throws<StoreException>(() => new PlayerFolder(folder.Path));

        Assert.Equal(StoreObstacle.FromLaterVersion, error.Obstacle);
        Assert.Equal(before, SavedFiles());
    }

    /// <summary>With a sum that is right, as that version will write it.</summary>
    static void SaveAsNextVersion(string file)
    {
        var text = File.ReadAllText(file).Replace("\"$version\":1", "\"$version\":2");
        var beforeSum = text[..text.LastIndexOf(",\"$sum\"", StringComparison.Ordinal)];
        var sum = SHA256.HashData(Encoding.UTF8.GetBytes(beforeSum))[..8];
        File.WriteAllText(file, $"{beforeSum},\"$sum\":\"{Convert.ToHexStringLower(sum)}\"}}");
    }

    SortedDictionary<string, string> SavedFiles() =>
        new(Directory.GetFiles(folder.Path, "save*").ToDictionary(f => f, File.ReadAllText));

    [Fact]
    public void Each_of_a_thousand_flipped_bits_is_found()
    {
        SaveLevels(35, 36);
        var whole = File.ReadAllBytes(folder.File("save.json"));
        var random = new Random(4);
        for (var flip = 0; flip < 1000; flip++)
        {
            // All bits of the last values come first: there stand the version and the sum.
            var bit = flip < 500 ? whole.Length * 8 - 1 - flip : random.Next(whole.Length * 8);
            var damaged = whole.ToArray();
            damaged[bit / 8] ^= (byte)(1 << (bit % 8));
            File.WriteAllBytes(folder.File("save.json"), damaged);
            using var store = new FileStore(folder.Path);
            Assert.True(store.TakeTrouble() == StoreTrouble.Restored, $"bit {bit} isn't missed");
            Assert.Equal(35, store.GetInt("level"));
        }
    }

    [Fact]
    public void A_file_that_another_program_holds_for_a_moment_is_waited_for()
    {
        SaveLevels(6, 7);
        using var scanner = Hold();
        new Thread(() =>
        {
            Thread.Sleep(300);
            scanner.Dispose();
        }).Start();
        using var store = new FileStore(folder.Path);
        Assert.Equal((7, StoreTrouble.None), (store.GetInt("level"), store.TakeTrouble()));
    }

    [Fact]
    public void A_file_that_stays_held_ends_the_start_and_remains_as_it_is()
    {
        SaveLevels(6, 7);
        using (Hold())
        {
            var error = Assert.Throws<StoreException>(() => new PlayerFolder(folder.Path));
            Assert.StartsWith("The saved game can't be read.", error.Message);
        }
        using var again = new PlayerFolder(folder.Path);
        Assert.Equal(7, again.Store.GetInt("level"));
    }

    FileStream Hold() =>
        new(folder.File("save.json"), FileMode.Open, FileAccess.Read, FileShare.None);

    [Fact]
    public void Where_nothing_can_be_written_there_is_a_game_all_the_same()
    {
        // A file stands where the folder should be: that stops an administrator, too.
        File.WriteAllText(folder.File("taken"), "");
        using var player = new PlayerFolder(folder.File("taken"));
        Assert.Null(player.ReadText("remote-config.json"));
        player.Store.SetInt("level", 1);
        player.Store.Save();
        Assert.False(player.Store.Flush());
        Assert.Equal(StoreTrouble.CannotWrite, player.Store.TakeTrouble());
    }

    [Fact]
    public void A_home_that_cannot_be_written_still_has_a_place_for_the_game()
    {
        const string Name = "XDG_DATA_HOME";
        if (!OperatingSystem.IsLinux())
            return;
        var before = Environment.GetEnvironmentVariable(Name);
        Environment.SetEnvironmentVariable(Name, "/dev/null/home");
        try
        {
            using var player = new PlayerFolder(PlayerFolder.Default);
            player.Store.SetInt("level", 1);
            player.Store.Save();
            Assert.False(player.Store.Flush());
        }
        finally
        {
            Environment.SetEnvironmentVariable(Name, before);
        }
    }

    [Fact]
    public void On_a_full_disk_the_log_makes_room_for_the_saved_game()
    {
        if (!OperatingSystem.IsLinux())
            return;
        using var player = new PlayerFolder(folder.Path);
        Log.Info("a line that takes room");
        File.CreateSymbolicLink(folder.File("save.next.json"), "/dev/full");
        player.Store.SetInt("level", 1);
        player.Store.Save();
        player.Store.Flush();
        Assert.DoesNotContain("takes room", File.ReadAllText(folder.File("log.txt")));
        Assert.False(File.Exists(folder.File("log.previous.txt")));
        File.Delete(folder.File("save.next.json"));
    }

    [Fact]
    public void A_stop_between_the_two_renames_loses_nothing()
    {
        SaveLevels(6, 7);
        File.Move(folder.File("save.json"), folder.File("save.next.json"));
        using var store = new FileStore(folder.Path);
        Assert.Equal(7, store.GetInt("level"));
        Assert.Equal(StoreTrouble.None, store.TakeTrouble());
    }

    [Fact]
    public void A_disk_that_refuses_is_told_once_and_gets_everything_later()
    {
        // A folder in the way of the next file stops each attempt to write.
        Directory.CreateDirectory(folder.File("save.next.json"));
        var attempts = 0;
        void Count(LogLevel level, string line) => attempts++;
        Log.Written += Count;
        using (var store = new FileStore(folder.Path))
        {
            for (var level = 1; level <= 3; level++)
            {
                store.SetInt("level", level);
                store.Save();
                Assert.False(store.Flush());
                Assert.Equal(
                    level == 1 ? StoreTrouble.CannotWrite : StoreTrouble.None,
                    store.TakeTrouble()
                );
            }
            Log.Written -= Count;
            // One may have been under way each time.
            Assert.InRange(attempts, 3, 6);
            Directory.Delete(folder.File("save.next.json"));
            Assert.True(store.Flush());
        }
        using var again = new FileStore(folder.Path);
        Assert.Equal(3, again.GetInt("level"));
    }

    [Fact]
    public void A_saved_game_belongs_to_one_running_game()
    {
        using (new PlayerFolder(folder.Path))
        {
            var error = Assert.Throws<StoreException>(() => new PlayerFolder(folder.Path));
            Assert.StartsWith("Tormel is already running", error.Message);
        }
        new PlayerFolder(folder.Path).Dispose();
    }

    void SaveLevels(params int[] levels)
    {
        using var store = new FileStore(folder.Path);
        for (var i = 0; i < 20; i++)
            store.SetFloat($"filling {i}", i / 7f);
        foreach (var level in levels)
        {
            store.SetInt("level", level);
            store.Save();
            store.Flush();
        }
    }
}
