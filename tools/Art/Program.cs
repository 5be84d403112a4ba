// Runs the programs in content/ that make pictures and data, and writes their files into a folder: Art OUTPUT-FOLDER
var programs = new Programs();
var files = programs.Run(typeof(Programs).Assembly.GetTypes());
foreach (string error in programs.Errors) Console.Error.WriteLine(error);
if (programs.Errors.Any()) return 1;
MadeFolder.Write(args[0], files);
return 0;
