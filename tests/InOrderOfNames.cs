using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer<InOrderOfNames>, TestMethodOrderer<InOrderOfNames>, TestCaseOrderer<InOrderOfNames>]

/// <summary>
/// Runs tests in the order of their names. Much of a game is shared by the whole process, so if one test affects another, this must happen
/// in every run.
/// </summary>
internal sealed class InOrderOfNames : ITestCollectionOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        [.. collections.OrderBy(collection => collection.TestCollectionDisplayName, StringComparer.Ordinal)];

    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> methods) where T : notnull, ITestMethod =>
        [.. methods.OrderBy(method => method?.MethodName, StringComparer.Ordinal)];

    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> cases) where T : notnull, ITestCase =>
        [.. cases.OrderBy(test => test.TestCaseDisplayName, StringComparer.Ordinal)];
}
