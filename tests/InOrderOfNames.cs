using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer<InOrderOfNames>, TestMethodOrderer<InOrderOfNames>, TestCaseOrderer<InOrderOfNames>]

/// <summary>Much of a game belongs to its process. Where one test leaves a trace for another, every run must show it alike.</summary>
internal sealed class InOrderOfNames : ITestCollectionOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        [.. collections.OrderBy(collection => collection.TestCollectionDisplayName, StringComparer.Ordinal)];

    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> methods) where T : notnull, ITestMethod =>
        [.. methods.OrderBy(method => method?.MethodName, StringComparer.Ordinal)];

    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> cases) where T : notnull, ITestCase =>
        [.. cases.OrderBy(test => test.TestCaseDisplayName, StringComparer.Ordinal)];
}
