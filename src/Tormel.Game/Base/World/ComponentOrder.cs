[assembly: SortsAs("Tormel", "CreateOverlayTutorial~")]
[assembly: SortsAs("Brisquell", "TapScreenPosition~")]
