using Tormel.Desktop;
using Tormel.Desktop.Options;

LaunchOptions options;
try
{
    options = OptionTable.Parse(args);
}
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    Console.Error.Write(OptionTable.Usage);
    return 2;
}
if (options.ShowsHelp)
{
    Console.Write(OptionTable.Usage);
    return 0;
}
try
{
    return new GameRunner(options).Run();
}
catch (Exception error)
    when (error is PlatformNotSupportedException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
