using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestFramework("Velundra.Tests.SharedWork", "Velundra.Tests")]

namespace Velundra.Tests;

/// <summary>
/// The engine is one world for a whole process, so ./test starts several processes. They share the work: each test
/// belongs to the one that comes to it first, and marks it as taken in the folder TEST_QUEUE. Without that folder one
/// process does all.
/// </summary>
public sealed class SharedWork(IMessageSink messages) : XunitTestFramework(messages)
{
    private static readonly string? Queue = Environment.GetEnvironmentVariable("TEST_QUEUE");

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        Queue is null ? base.CreateExecutor(assemblyName) : new Executor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);

    private static bool Take(IXunitTestCase test)
    {
        try
        {
            using var mark = new FileStream(Path.Combine(Queue!, test.UniqueID), FileMode.CreateNew);
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    private sealed class Executor(AssemblyName name, ISourceInformationProvider sources, IMessageSink messages)
        : XunitTestFrameworkExecutor(name, sources, messages)
    {
        protected override async void RunTestCases(
            IEnumerable<IXunitTestCase> testCases, IMessageSink executionMessageSink, ITestFrameworkExecutionOptions executionOptions)
        {
            using var runner = new Runner(TestAssembly, testCases, DiagnosticMessageSink, executionMessageSink, executionOptions);
            await runner.RunAsync();
        }
    }

    private sealed class Runner(
        ITestAssembly assembly, IEnumerable<IXunitTestCase> tests, IMessageSink messages, IMessageSink results, ITestFrameworkExecutionOptions options)
        : XunitTestAssemblyRunner(assembly, tests, messages, results, options)
    {
        protected override async Task<RunSummary> RunTestCollectionAsync(
            IMessageBus messageBus, ITestCollection testCollection, IEnumerable<IXunitTestCase> testCases, CancellationTokenSource cancellationTokenSource)
        {
            var sum = new RunSummary();
            foreach (var test in testCases.Where(Take))
            {
                sum.Aggregate(await base.RunTestCollectionAsync(messageBus, testCollection, [test], cancellationTokenSource));
            }
            return sum;
        }
    }
}
