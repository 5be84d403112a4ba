// Runs the programs in content/, and writes the pictures, sounds and data that they make into a folder: Art OUTPUT-FOLDER
Raylib_cs.Raylib.SetTraceLogLevel(Raylib_cs.TraceLogLevel.Warning);   // raylib writes the files of sounds
using var made = new MadeFolder(args[0]);
var programs = new Programs(made);
programs.Run(typeof(Programs).Assembly.GetTypes());
foreach (string error in programs.Errors) Console.Error.WriteLine(error);
made.Complete(afterMistake: programs.Errors.Any());
return programs.Errors.Any() ? 1 : 0;
