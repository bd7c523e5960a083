/*
 * Gives the app's systems a type of their own, without added behaviour.
 */
namespace Tormel.Game.App.Systems;

public sealed class AppSystems : Feature;
