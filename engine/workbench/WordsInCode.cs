using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Velundra.Engine;

/// <summary>
/// Finds the words that code itself hands to the engine, such as "Happy" in <c>animator.Play("Happy")</c>: a scene that
/// lacks them would fail only in front of a child.
/// </summary>
internal static class WordsInCode
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>How the number of a call begins that says for which types it is meant.</summary>
    private const int GivesTypes = 0x2B;

    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields()
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    private static readonly Dictionary<Type, Call[]> Known = [];

    /// <summary>Every call of a method of <typeparamref name="T"/> whose first argument is a written word.</summary>
    public static IEnumerable<Call> To<T>(Type type)
    {
        // The program as families get it is compiled into the machine's own language: there is nothing to read.
        if (!RuntimeFeature.IsDynamicCodeSupported)
        {
            yield break;
        }
        for (var own = type; own is not null && own != typeof(Component); own = own.BaseType)
        {
            if (!Known.TryGetValue(own, out var calls))
            {
                Known[own] = calls = [.. MethodsOf(own).SelectMany(Read)];
            }
            foreach (var call in calls.Where(call => call.Method.DeclaringType == typeof(T)))
            {
                yield return call;
            }
        }
    }

    /// <summary>All that a class itself calls, whoever that belongs to.</summary>
    public static IEnumerable<MethodBase> CallsOf(Type type) =>
        from method in MethodsOf(type)
        from step in Steps(method)
        where step.Code.OperandType == OperandType.InlineMethod
        select Called(method, step.Operand);

    /// <summary>What a class makes: by "new", or by a call such as <c>thing.Add&lt;Star&gt;()</c>.</summary>
    public static IEnumerable<Type> MadeBy(Type type) =>
        from method in MethodsOf(type)
        from step in Steps(method)
        where step.Code == OpCodes.Newobj || (step.Code.OperandType == OperandType.InlineMethod && step.Operand >> 24 == GivesTypes)
        let called = Called(method, step.Operand)
        from made in called is MethodInfo { IsGenericMethod: true } call ? call.GetGenericArguments().Where((_, i) => CanMake(call, i)) : [called.DeclaringType!]
        select made;

    private static bool CanMake(MethodInfo call, int argument) => call.GetGenericMethodDefinition().GetGenericArguments()[argument]
        .GenericParameterAttributes.HasFlag(GenericParameterAttributes.DefaultConstructorConstraint);

    /// <summary>Routines and lambdas are types within the type.</summary>
    private static IEnumerable<MethodInfo> MethodsOf(Type type) => type.GetNestedTypes(Own).Prepend(type).SelectMany(part => part.GetMethods(Own));

    private static MethodBase Called(MethodInfo method, int operand) =>
        method.Module.ResolveMethod(operand, Arguments(method.DeclaringType), Arguments(method))!;

    private static IEnumerable<(OpCode Code, int Operand)> Steps(MethodInfo method)
    {
        var bytes = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var i = 0; i < bytes.Length;)
        {
            var code = Codes[bytes[i] == 0xFE ? (short)(0xFE00 | bytes[i + 1]) : bytes[i]];
            i += code.Size;
            var size = SizeOf(code.OperandType, bytes, i);
            yield return (code, size == 4 ? BitConverter.ToInt32(bytes, i) : 0);
            i += size;
        }
    }

    private static IEnumerable<Call> Read(MethodInfo method)
    {
        var (word, field, isOptional, before) = ((string?)null, (FieldInfo?)null, false, OpCodes.Nop);
        foreach (var (code, operand) in Steps(method))
        {
            if (code == OpCodes.Ldstr)
            {
                word = method.Module.ResolveString(operand);
                // "?." jumps over the word where there is nothing to call.
                isOptional = before == OpCodes.Br_S || before == OpCodes.Br || before == OpCodes.Ret;
            }
            else if (code == OpCodes.Ldfld)
            {
                field = method.Module.ResolveField(operand, Arguments(method.DeclaringType), null);
            }
            else if (code.OperandType == OperandType.InlineMethod)
            {
                var called = Called(method, operand);
                if (word is not null && called.GetParameters() is [{ ParameterType.Name: nameof(String) }, ..])
                {
                    yield return new Call(called, word, field?.FieldType == called.DeclaringType ? field : null, isOptional);
                }
                (word, field) = (null, null);
            }
            before = code;
        }
    }

    private static Type[]? Arguments(Type? type) => type is { IsGenericType: true } ? type.GetGenericArguments() : null;

    private static Type[]? Arguments(MethodInfo method) => method.IsGenericMethod ? method.GetGenericArguments() : null;

    private static int SizeOf(OperandType operand, byte[] bytes, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(bytes, at),
        _ => 4,
    };

    /// <param name="On">The field whose object is asked, where that is plain to see.</param>
    /// <param name="IsOptional">Nothing happens where there is nobody to ask.</param>
    public readonly record struct Call(MethodBase Method, string Word, FieldInfo? On, bool IsOptional);
}
