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

    [Fact]
    public void A_file_that_cannot_be_read_is_kept_aside()
    {
        SaveLevels(6, 7);
        // What keeps others from reading it, but not from giving it another name.
        var share = OperatingSystem.IsWindows() ? FileShare.Delete : FileShare.None;
        using (new FileStream(folder.File("save.json"), FileMode.Open, FileAccess.Read, share))
        {
            using var store = new FileStore(folder.Path);
            Assert.Equal((6, StoreTrouble.Restored), (store.GetInt("level"), store.TakeTrouble()));
        }
        Assert.Contains("7", File.ReadAllText(folder.File("save.damaged-1.json")));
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
            var error = Assert.Throws<IOException>(() => new PlayerFolder(folder.Path));
            Assert.StartsWith("Tormel is already running", error.Message);
        }
        new PlayerFolder(folder.Path).Dispose();
    }

    void SaveLevels(params int[] levels)
    {
        using var store = new FileStore(folder.Path);
        foreach (var level in levels)
        {
            store.SetInt("level", level);
            store.Save();
            store.Flush();
        }
    }
}
