using Tormel.Desktop;
using Tormel.Desktop.Options;

LaunchOptions options;
try
{
    options = OptionTable.Parse(args);
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message} --help lists all options.");
    return (int)ExitCode.Refused;
}
if (options.ShowsHelp)
{
    Console.Write(OptionTable.Usage);
    return (int)ExitCode.Done;
}
return (int)new GameRunner(options).Run();
