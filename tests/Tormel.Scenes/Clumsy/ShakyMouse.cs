using System.Numerics;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Pictures;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Main;

namespace Tormel.Scenes.Clumsy;

/// <summary>Clicks slowly or twice, misses, slips off, drags where nothing can be dragged.</summary>
public sealed class ShakyMouse(TormelGame game) : Hands(game)
{
    static readonly Vector2 sky = new(-350, 700);

    protected override void Play()
    {
        if (BrisquellService.Instance.IsOpen)
            GoHome();
        else if (FreeBlock() is { } place)
            TapSomehow(place);
        else
            Player.Drag(sky, new(Random.Next(250, 500), Random.Next(-150, 150)));
        Player.Wait(0.1);
    }

    protected override void Answer()
    {
        // Who leaves every break early gets nowhere with the biggest button alone.
        if (Random.Next(3) == 0 && Player.GoOn())
            return;
        if (Player.FindBiggestButton() is { } button)
            Player.Tap(button);
        Player.Wait(0.3);
    }

    /// <summary>The button with the pile on it leads back from the islands.</summary>
    void GoHome()
    {
        if (Player.FindBiggestButton(static button => Shows(button, "blocks")) is { } home)
            Player.Tap(home);
        Player.Wait(0.3);
    }

    static bool Shows(Element button, string sprite)
    {
        var pictures = new List<Picture>();
        button.CollectInChildren(pictures);
        return pictures.Exists(picture => picture.Sprite == sprite);
    }

    void TapSomehow(Vector2 place)
    {
        switch (Random.Next(8))
        {
            case 0:
                Game.Host.Pointer.Press(place);
                Player.Wait(0.4 + Random.NextDouble());
                Game.Host.Pointer.Release(place);
                break;
            case 1:
                Player.Tap(place);
                Player.Wait(0.2 * Random.NextDouble());
                // What has come to light there would be taken for the next one.
                if (!IsBlock(place))
                    Player.Tap(place);
                break;
            case 2:
                Player.Drag(sky, new(Random.Next(-200, 200), 40), 0.2);
                break;
            case 3:
                Player.Drag(place, new(0, 120), 0.2);
                break;
            case 4:
                Player.Tap(BesideThePile(place));
                break;
            default:
                Player.Tap(place);
                break;
        }
    }

    /// <summary>Some pixels to the left of everything.</summary>
    Vector2 BesideThePile(Vector2 place)
    {
        for (var point = place with { X = sky.X }; ; point.X += 5)
            if (IsBlock(point))
                return point with { X = point.X - 10 };
    }

    bool IsBlock(Vector2 point)
    {
        var scene = Game.Host.Scene;
        return scene.Colliders.Ray(scene.MainCamera!.ScreenPointToRay(point), out _);
    }
}
