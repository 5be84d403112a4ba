// One host runs in a process at a time, so the tests of this project do too.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
