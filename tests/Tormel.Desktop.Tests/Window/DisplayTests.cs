using Raylib_cs;
using SkiaSharp;
using Tormel.Desktop.Window;
using Tormel.Engine.Interface;
using Tormel.Engine.Scene;
using Tormel.Engine.Storage;
using Tormel.Game.Main;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Desktop.Tests.Window;

public sealed class DisplayTests : IDisposable
{
    readonly List<Exception> errors = [];
    readonly TormelGame game;
    readonly Display display;

    public DisplayTests()
    {
        var store = new MemoryStore();
        // The first levels have a hand that moves all the time.
        store.SetInt("Tormel.CompletedLevels", 12);
        store.SetInt("Tormel.HighestLevel", 12);
        game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
                OnError = errors.Add,
            }
        );
        display = new(game.Host.Content, 640, 400);
        var player = new Player(game);
        Assert.True(player.WaitForLevel());
        // The reward of the day comes once the level is there.
        player.Wait(1);
        Assert.True(player.WaitForLevel());
        player.Wait(3);
    }

    [WindowFact]
    public void A_pile_at_rest_is_drawn_a_few_times_a_second()
    {
        // Badges wave three times, then they rest.
        new Player(game).Wait(4);

        Assert.InRange(PicturesIn(steps: 240), 1, 60);
    }

    [WindowFact]
    public void A_thousand_blocks_more_take_few_calls()
    {
        _ = new SamplePile(game.Host.Scene, 1000);

        display.Renderer.DrawFully(game.Host.Scene, game.Host.Screen);

        Assert.InRange(display.Renderer.DrawCalls, 2, 30);
    }

    [WindowFact]
    public void A_new_sky_is_seen_through_the_backdrop_of_a_screen()
    {
        _ = new Backdrop(game.Host.Interface.AddRoot("test", 1000, RootArea.Window));
        PicturesIn(steps: 2);
        var light = CornerOfPicture();
        var drawings = display.Drawings;
        PicturesIn(steps: 2);
        Assert.Equal(drawings, display.Drawings);

        game.Host.Scene.Sky = "dark";
        PicturesIn(steps: 2);

        Assert.Equal(drawings + 1, display.Drawings);
        Assert.True(CornerOfPicture() < light / 2);
    }

    [WindowFact]
    public void A_backdrop_that_comes_again_shows_what_lies_below_it_now()
    {
        var root = game.Host.Interface.AddRoot("test", 1000, RootArea.Window);
        var backdrop = new Backdrop(root) { Alpha = 0.9f };
        PicturesIn(steps: 1);
        var light = CornerOfPicture();

        backdrop.Active = false;
        game.Host.Scene.Sky = "dark";
        PicturesIn(steps: 1);
        backdrop.Active = true;
        PicturesIn(steps: 1);

        Assert.True(CornerOfPicture() < light / 2);
    }

    [WindowFact]
    public void A_pile_at_rest_is_drawn_anew_in_another_skin()
    {
        var (scene, screen) = (game.Host.Scene, game.Host.Screen);
        display.Renderer.DrawFully(scene, screen);
        Assert.False(display.Renderer.Draw(scene, screen));

        foreach (var model in scene.Models)
            model.Finish = Finish.Wood;

        Assert.True(display.Renderer.Draw(scene, screen));
    }

    /// <summary>What looks the same for a while is kept as a picture, which can't add light to what is below it.</summary>
    [WindowFact]
    public void A_lamp_that_stands_still_shines_on()
    {
        var root = game.Host.Interface.AddRoot("test", 1000, RootArea.Window);
        var ground = new Spotlight(root) { Color = Engine.Maths.Color.Hex(0x606060) };
        _ = new Lamp(root);
        PicturesIn(steps: 1);
        var atFirst = CornerOfPicture();
        for (var i = 0; i < 20; i++)
        {
            ground.Redraw();
            PicturesIn(steps: 1);
        }
        Assert.Equal(atFirst, CornerOfPicture());
    }

    sealed class Lamp : Element
    {
        public Lamp(Node parent)
            : base("lamp", parent) => Fill();

        protected override bool IsLight => true;

        protected override void Draw(SKCanvas canvas)
        {
            using var light = new SKPaint { Color = new(60, 60, 60), BlendMode = SKBlendMode.Plus };
            canvas.DrawRect(0, 0, Size.X, Size.Y, light);
        }
    }

    /// <summary>How bright it is, from 0 to 255.</summary>
    unsafe float CornerOfPicture()
    {
        var pixels = Rlgl.ReadScreenPixels(640, 400);
        var brightness = (pixels[0] + pixels[1] + pixels[2]) / 3f;
        Raylib.MemFree(pixels);
        return brightness;
    }

    [WindowFact]
    public void The_window_changes_its_size_while_blocks_fly()
    {
        var player = new Player(game);
        foreach (var (width, height) in new[] { (1200, 500), (400, 900), (320, 320), (1280, 800) })
        {
            Assert.True(player.TapFreeBlock());
            Raylib.SetWindowSize(width, height);
            PicturesIn(steps: 20);

            Assert.Equal(new(width, height), game.Host.Screen.WindowSize);
            Assert.Equal(width * 2, display.Renderer.Picture!.Width);
        }
        Assert.Empty(errors);
    }

    public void Dispose()
    {
        display.Dispose();
        game.Dispose();
    }

    int PicturesIn(int steps)
    {
        var pictures = 0;
        for (var i = 0; i < steps; i++)
        {
            Raylib.PollInputEvents();
            game.Step();
            if (display.Show(game.Host))
                pictures++;
        }
        return pictures;
    }
}
