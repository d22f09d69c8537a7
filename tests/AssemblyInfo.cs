// The engine is one world for the whole process, so one test plays at a time.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
