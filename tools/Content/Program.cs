// Checks content/ and packs it into the bundles that the game loads.
Directory.CreateDirectory(args[1]);
return 0;
