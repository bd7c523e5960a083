/// <summary>
/// Marks which context a component belongs to: [BattlePass] on a component puts it into the one
/// named "BattlePass". Contexts is generated from these attributes. They stand in the global
/// namespace, as Contexts does.
/// </summary>
public sealed class AppAttribute() : ContextAttribute("App");

public sealed class AudioAttribute() : ContextAttribute("Audio");

public sealed class BattlePassAttribute() : ContextAttribute("BattlePass");

public sealed class ConfigAttribute() : ContextAttribute("Config");

public sealed class GameAttribute() : ContextAttribute("Game");

public sealed class GameModeAttribute() : ContextAttribute("GameMode");

public sealed class GameStateAttribute() : ContextAttribute("GameState");

public sealed class InputAttribute() : ContextAttribute("Input");

public sealed class BrisquellAttribute() : ContextAttribute("Brisquell");

public sealed class BrisquellTutorialAttribute() : ContextAttribute("BrisquellTutorial");
