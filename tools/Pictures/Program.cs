// Runs all methods in content/ that draw pictures, and records what they draw: Pictures OUTPUT-FILE
var methods = new PictureMethods();
var recordings = methods.Record(typeof(PictureMethods).Assembly.GetTypes());
foreach (string error in methods.Errors) Console.Error.WriteLine(error);
if (methods.Errors.Any()) return 1;
Recording.WriteAll(args[0], recordings);
return 0;
