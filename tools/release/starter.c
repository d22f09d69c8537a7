/* What a family double-clicks. It starts the program in the folder beside it. Where that isn't there, most likely somebody
   looks into the packed file without having unpacked it, and is told what to do. */

#ifdef _WIN32

#include <wchar.h>
#include <windows.h>

static const wchar_t advice[] =
    L"ولوندرا هنوز باز نشده است.\n\n"
    L"۱. روی فایل فشردهٔ Velundra راست‌کلیک کنید و «Extract All…» را بزنید.\n"
    L"۲. در پوشه‌ای که باز می‌شود، روی Velundra دو بار کلیک کنید.\n\n"
    L"این فایل بدون پوشهٔ program کنارش کار نمی‌کند.";

int WINAPI wWinMain(HINSTANCE self, HINSTANCE none, wchar_t *arguments, int show)
{
    static wchar_t program[32768], line[32768];
    STARTUPINFOW start = {.cb = sizeof start};
    PROCESS_INFORMATION started;
    DWORD code = 1;

    GetModuleFileNameW(NULL, program, 32000);
    wcscpy(wcsrchr(program, L'\\') + 1, L"program\\Velundra.exe");
    if (GetFileAttributesW(program) == INVALID_FILE_ATTRIBUTES || wcslen(program) + wcslen(arguments) > 32000) {
        MessageBoxW(NULL, advice, L"Velundra", MB_ICONINFORMATION | MB_RTLREADING | MB_RIGHT | MB_SETFOREGROUND);
        return 1;
    }
    wcscat(wcscat(wcscat(wcscpy(line, L"\""), program), L"\" "), arguments);
    if (GetStdHandle(STD_OUTPUT_HANDLE)) {
        start.dwFlags = STARTF_USESTDHANDLES;
        start.hStdInput = GetStdHandle(STD_INPUT_HANDLE);
        start.hStdOutput = GetStdHandle(STD_OUTPUT_HANDLE);
        start.hStdError = GetStdHandle(STD_ERROR_HANDLE);
    }
    if (!CreateProcessW(program, line, NULL, NULL, TRUE, 0, NULL, NULL, &start, &started)) {
        MessageBoxW(NULL, L"ویندوز برنامه را باز نکرد. شاید ضدویروس جلوی آن را گرفته است.", L"Velundra",
            MB_ICONERROR | MB_RTLREADING | MB_RIGHT | MB_SETFOREGROUND);
        return 1;
    }
    WaitForSingleObject(started.hProcess, INFINITE);
    GetExitCodeProcess(started.hProcess, &code);
    return (int)code;
}

#else

#include <stdio.h>
#include <string.h>
#include <unistd.h>

static const char advice[] =
    "ولوندرا هنوز باز نشده است.\n\n"
    "فایل فشردهٔ Velundra را در یک پوشه باز کنید (Extract) و بعد Velundra را از همان پوشه اجرا کنید.\n"
    "این فایل بدون پوشهٔ program کنارش کار نمی‌کند.";

int main(int count, char **arguments)
{
    char program[4096 + 32];
    ssize_t length = readlink("/proc/self/exe", program, 4096);

    program[length < 0 ? 0 : length] = 0;
    char *name = strrchr(program, '/');
    strcpy(name ? name + 1 : program, "program/Velundra");
    arguments[0] = program;
    execv(program, arguments);
    /* Whichever window for messages this desktop has. */
    fprintf(stderr, "%s\n", advice);
    execlp("zenity", "zenity", "--info", "--title=Velundra", "--no-wrap", "--text", advice, NULL);
    execlp("kdialog", "kdialog", "--title", "Velundra", "--msgbox", advice, NULL);
    execlp("notify-send", "notify-send", "Velundra", advice, NULL);
    execlp("xmessage", "xmessage", "-center", "Velundra: please extract the whole archive first.", NULL);
    return 1;
}

#endif
