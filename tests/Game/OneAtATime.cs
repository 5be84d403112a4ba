// The tests of this project run one after the other, because a process can have only one host.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
