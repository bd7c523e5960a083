namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>
/// While the button is held, the player's paint goes into the present building. It changes hands at once; what is seen of it
/// follows as drops that fly there.
/// </summary>
sealed class PaintStream(DioramaScene scene, PaintButton button, Scope scope)
{
    const float FillTime = 2.6f;
    const float MaxPaintBallSpawnCooldown = 0.05f;

    /// <summary>Paint that leaves within this time flies in one drop.</summary>
    const float DropPause = 0.07f;

    readonly PaintHose hose = new(FillTime, MaxPaintBallSpawnCooldown);
    readonly PaintDrops drops = new(scene.View);

    /// <summary>Paint that waits for the next drop.</summary>
    int inHand;
    float sinceDrop;

    static GameContext Game => Contexts.sharedInstance.game;

    static int Balance => PaintballsExtensions.GetPaintballsAmount();

    static int Building => Game.paintballsCurrentItemIndex.Value;

    /// <summary>Paint that was used since the screen was opened.</summary>
    public int Spent { get; private set; }

    /// <summary>A building has all its paint; its last drop is on its way.</summary>
    public required Action<int> Filled { get; init; }

    /// <summary>A drop has arrived: the building, how full it is now, and what it still takes.</summary>
    public required Action<int, float, int> Landed { get; init; }

    public void Step(float seconds)
    {
        sinceDrop += seconds;
        seconds *= Configs.Paintballs.BuildingFillSpeed;
        if (button.IsButtonClicked && Building < Game.CurrentBuildings().Count)
            Pour(
                hose.Flow(
                    seconds,
                    Balance,
                    Building,
                    Game.PaintballsPrice(),
                    Game.PaintballsLeftToFill()
                )
            );
        else
        {
            hose.Rest(seconds);
            if (!button.IsButtonClicked)
                Stop();
        }
        if (inHand > 0 && (sinceDrop >= DropPause || !hose.IsFlowing))
            Launch(Building, Game.PaintballsFillShare(), Game.PaintballsLeftToFill());
    }

    /// <summary>The button was let go, or the screen is left.</summary>
    public void Stop()
    {
        button.Release();
        if (hose.Stop(Balance) is var (paint, building))
            Tracking.Instance.TrackItemPainted(building, paint);
    }

    void Pour(int amount)
    {
        if (amount == 0)
            return;
        var building = Building;
        Spent += amount;
        inHand += amount;
        if (!Game.Pour(amount))
            return;
        Launch(building, fill: 1, left: 0);
        button.Release();
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        Filled(building);
    }

    void Launch(int building, float fill, int left)
    {
        (inHand, sinceDrop) = (0, 0);
        var target = scene.Building(Game.paintballCurrentCategoryIndex.Value, building);
        drops.Launch(button.ScreenRect.Center, target.Surface, hose.Side, scope, () =>
        {
            target.FillTo(fill, scope);
            // The fuller it is the higher it sounds.
            Sounds.Play(
                fill < 1 ? Sound.PaintLands : Sound.GoalComplete,
                pitch: fill < 1 ? 0.85f + 0.5f * fill : 1
            );
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Light);
            Landed(building, fill, left);
        });
    }
}
