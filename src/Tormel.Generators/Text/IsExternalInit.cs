namespace System.Runtime.CompilerServices;

/// <summary>Records need it, and the library that generators are built against lacks it.</summary>
static class IsExternalInit;
